import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { STATUS, targetTypes } from '#/constants';
import { afterInteractions } from '#/platform/interactions';
import { surface, widthPercent } from '#/utils/viewport';

const Types = { normal: 0, gradient: 1 } as const;

export interface ScaleProgressBarProps {
  value?: number;
  /**
   * End of the range. Unless it is above the minimum, there is no share to show, and the bar stays
   * empty.
   */
  maxValue?: number;
  minValue?: number;
  type?: (typeof Types)[keyof typeof Types];
  /** Status of the target whose progress the bar shows. */
  status?: string;
  targetType?: string;
  style?: StyleProp<ViewStyle>;
  progressBarStyle?: StyleProp<ViewStyle>;
  filledProgressBarStyle?: StyleProp<ViewStyle>;
  /** Rendered over the bar, such as the markers of its steps. */
  children?: ReactNode;
  /** Called with the bar's width when it has become wider. */
  onContainerWidth?: (width: number) => void;
  /** Called on each animation frame with the current value. */
  onAnimatedValue?: (value: number) => void;
  /** Without a label, screen readers skip the bar. */
  'aria-label'?: string;
}

/** A progress bar: `value` as a share of the range from `minValue` to `maxValue`. */
export function ScaleProgressBar({
  value = -1,
  maxValue = 0,
  minValue = 0,
  type = Types.normal,
  status,
  targetType,
  style,
  progressBarStyle,
  filledProgressBarStyle,
  children,
  onContainerWidth,
  onAnimatedValue,
  'aria-label': label,
}: ScaleProgressBarProps) {
  const [animatedValue] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const hasRange = maxValue > minValue;
  const goal = hasRange ? Math.min(value, maxValue) : value;

  useEffect(() => {
    if (width <= 0 || !(goal >= 0)) return;
    let movement: Animated.CompositeAnimation | undefined;
    const cancel = afterInteractions(() => {
      // The width is a layout property, which React Native's native driver can't animate.
      movement = Animated.timing(animatedValue, {
        toValue: goal,
        duration: 1000,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: false,
      });
      movement.start();
    });
    return () => {
      cancel();
      movement?.stop();
    };
  }, [animatedValue, width, goal]);

  const reportValue = useEffectEvent((current: number) => onAnimatedValue?.(current));
  useEffect(() => {
    const listener = animatedValue.addListener((current) => reportValue(current.value));
    return () => animatedValue.removeListener(listener);
  }, [animatedValue]);

  // The store has put up no rack or cooler: the whole bar is shown as failed.
  const isMissed =
    value <= 0 && status === STATUS.FAILURE && targetType === targetTypes.RacksAndCoolersTarget;
  const share = hasRange
    ? animatedValue.interpolate({
        inputRange: [minValue, maxValue],
        outputRange: ['0%', '100%'],
        extrapolate: 'clamp',
      })
    : '0%';
  const isGradient = type === Types.gradient;
  const accessibilityProps = label && {
    role: 'progressbar' as const,
    'aria-label': label,
    'aria-valuemin': minValue,
    'aria-valuemax': maxValue,
    'aria-valuenow': Math.max(goal, minValue),
    'aria-valuetext': label,
  };

  return (
    <View
      {...accessibilityProps}
      style={[styles.box, style]}
      onLayout={({ nativeEvent }) => {
        const laidOut = nativeEvent.layout.width;
        if (laidOut <= width) return;
        setWidth(laidOut);
        onContainerWidth?.(laidOut);
      }}
      testID="scale_progress_bar_container"
    >
      <View
        style={[styles.track, isGradient && styles.gradientTrack, progressBarStyle]}
        testID="scale_progress_bar"
      >
        <Animated.View
          style={[
            styles.fill,
            isGradient && styles.gradientFill,
            filledProgressBarStyle,
            { width: isMissed ? '100%' : share },
          ]}
          testID={`scale_progress_bar_filled_${value}`}
        />
      </View>
      {children}
    </View>
  );
}

ScaleProgressBar.Types = Types;

const styles = StyleSheet.create({
  box: { width: '100%', justifyContent: 'center' },
  track: {
    width: '100%',
    alignSelf: 'center',
    overflow: 'hidden',
    borderWidth: widthPercent(0.4),
    borderColor: theme.INPUT_BORDER_COLOR,
    ...surface(theme.SECONDARY_COLOR, 5),
  },
  gradientTrack: {
    borderWidth: widthPercent(1.5),
    borderColor: color._Modal_Gradient_Finish,
    backgroundColor: color._0060b4,
  },
  fill: {
    alignSelf: 'flex-start',
    height: widthPercent(4.5),
    ...surface(color._ProgressBar_fill, 5),
  },
  gradientFill: { height: widthPercent(5) },
});
