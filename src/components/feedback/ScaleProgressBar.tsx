import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { STATUS, targetTypes } from '#/constants';
import { afterInteractions } from '#/platform/interactions';
import { widthPercent } from '#/utils/viewport';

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
  /** Lies over the bar, such as the marks of its steps. */
  children?: ReactNode;
  /** Called with the bar's width when it has become wider. */
  onContainerWidth?: (width: number) => void;
  /** Called at each moment of the bar's movement with the figure that it shows. */
  onAnimatedValue?: (value: number) => void;
  /** Name of the bar for screen readers, which otherwise pass over it. */
  'aria-label'?: string;
}

/** A bar that fills to the share of a range that a value reaches. */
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
  const [figure] = useState(() => new Animated.Value(0));
  const [width, setWidth] = useState(0);
  const hasRange = maxValue > minValue;
  const goal = hasRange ? Math.min(value, maxValue) : value;

  useEffect(() => {
    if (width <= 0 || !(goal >= 0)) return;
    let movement: Animated.CompositeAnimation | undefined;
    const callOff = afterInteractions(() => {
      // The width is a matter of layout, which the animation layer of phones can't move.
      movement = Animated.timing(figure, {
        toValue: goal,
        duration: 1000,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: false,
      });
      movement.start();
    });
    return () => {
      callOff();
      movement?.stop();
    };
  }, [figure, width, goal]);

  const tell = useEffectEvent((moment: number) => onAnimatedValue?.(moment));
  useEffect(() => {
    const listener = figure.addListener((moment) => tell(moment.value));
    return () => figure.removeListener(listener);
  }, [figure]);

  // Nobody has put up a rack: the whole bar says so.
  const isMissed =
    value <= 0 && status === STATUS.FAILURE && targetType === targetTypes.RacksAndCoolersTarget;
  const share = hasRange
    ? figure.interpolate({
        inputRange: [minValue, maxValue],
        outputRange: ['0%', '100%'],
        extrapolate: 'clamp',
      })
    : '0%';
  const isGradient = type === Types.gradient;
  const spoken = label && {
    role: 'progressbar' as const,
    'aria-label': label,
    'aria-valuemin': minValue,
    'aria-valuemax': maxValue,
    'aria-valuenow': Math.max(goal, minValue),
  };

  return (
    <View
      {...spoken}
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
    borderRadius: widthPercent(5),
    backgroundColor: theme.SECONDARY_COLOR,
  },
  gradientTrack: {
    borderWidth: widthPercent(1.5),
    borderColor: color._Modal_Gradient_Finish,
    backgroundColor: color._0060b4,
  },
  fill: {
    alignSelf: 'flex-start',
    height: widthPercent(4.5),
    borderRadius: widthPercent(5),
    backgroundColor: color._ProgressBar_fill,
  },
  gradientFill: { height: widthPercent(5) },
});
