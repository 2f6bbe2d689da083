import { useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { color } from '#/components/theme/colors';
import { webOnlyStyle } from '#/design-system/browser-style';
import { getSliderKeys } from '#/design-system/components/slider/slider-keys';
import { layoutDirection } from '#/platform/layout-direction';

export interface SeekBarProps {
  value: number;
  /** At 0 the bar can't be moved. */
  maximum: number;
  /** Called with the value when the user releases the bar, not while it is dragged. */
  onRelease: (value: number) => void;
  /** Formats a value for screen readers; by default they read the number. */
  getValueText?: (value: number) => string;
  playedColor?: string;
  restColor?: string;
  style?: StyleProp<ViewStyle>;
  'aria-label'?: string;
  testID?: string;
}

/** Keys and screen readers go through the whole length in about this many steps. */
const stepCount = 20;

/** The progress bar of a video, which can be dragged to seek. */
export function SeekBar({
  value,
  maximum,
  onRelease,
  getValueText,
  playedColor = color._00ADEF,
  restColor = color._lable_Light_Color_2,
  style,
  'aria-label': label,
  testID,
}: SeekBarProps) {
  const width = useRef(0);
  const start = useRef({ bar: 0, page: 0 });
  const [dragged, setDragged] = useState<number>();
  // A video takes a moment to seek; until then the bar would jump back.
  const [released, setReleased] = useState<{ value: number; before: number }>();
  const hasPlayedOn =
    released && value !== released.before && Math.abs(value - released.value) >= 1;
  if (hasPlayedOn) setReleased(undefined);

  const isDisabled = maximum <= 0;
  const shown = dragged ?? (released?.before === value ? released.value : value);
  const limit = (wanted: number) => Math.min(Math.max(wanted, 0), maximum);

  const release = (wanted: number) => {
    const next = limit(wanted);
    setReleased({ value: next, before: value });
    onRelease(next);
  };
  const findValue = ({ nativeEvent }: GestureResponderEvent) => {
    const x = start.current.bar + nativeEvent.pageX - start.current.page;
    const part = x / Math.max(width.current, 1);
    return limit(maximum * (layoutDirection.isRightToLeft() ? 1 - part : part));
  };
  const step = Math.max(1, Math.round(maximum / stepCount));
  const keys = getSliderKeys(shown, { min: 0, max: maximum, step });
  const press = (key: string): boolean => {
    const next = keys[key];
    if (next === undefined || isDisabled) return false;
    release(next);
    return true;
  };
  const keyboard = {
    onKeyDown(event: KeyboardEvent) {
      if (press(event.key)) event.preventDefault();
    },
  };

  return (
    <View
      role="slider"
      tabIndex={isDisabled ? -1 : 0}
      aria-label={label}
      aria-disabled={isDisabled}
      aria-valuemin={0}
      aria-valuemax={Math.round(maximum)}
      aria-valuenow={Math.round(shown)}
      aria-valuetext={getValueText?.(shown)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        press(nativeEvent.actionName === 'increment' ? 'ArrowUp' : 'ArrowDown')
      }
      {...keyboard}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onStartShouldSetResponder={() => !isDisabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        const { locationX, pageX } = event.nativeEvent;
        start.current = { bar: locationX, page: pageX };
        setDragged(findValue(event));
      }}
      onResponderMove={(event) => setDragged(findValue(event))}
      onResponderRelease={(event) => {
        setDragged(undefined);
        release(findValue(event));
      }}
      onResponderTerminate={() => setDragged(undefined)}
      style={[styles.bar, noScrolling, style]}
      testID={testID}
    >
      <View style={[styles.track, { backgroundColor: restColor }]}>
        <View
          style={[
            styles.played,
            { backgroundColor: playedColor, width: `${isDisabled ? 0 : (shown / maximum) * 100}%` },
          ]}
        />
      </View>
    </View>
  );
}

/** Otherwise the browser would scroll the page when the bar is dragged. */
const noScrolling = webOnlyStyle({ touchAction: 'none' });

const styles = StyleSheet.create({
  // High enough for a finger. Touches must be measured from the bar, not from the elements inside
  // it.
  bar: { minHeight: 32, justifyContent: 'center' },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
  played: { height: '100%' },
});
