import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { onlyInBrowsers } from '#/design-system/browser-style';
import { getSliderKeys } from '#/design-system/components/slider/slider-keys';
import { trevaloTheme } from '#/design-system/theme/themes';
import { layoutDirection } from '#/platform/layout-direction';
import { clamp, getOffset, getValueForPosition, isLowCloser } from './slider-values';

const { colorTokens, cornerRadius, typography } = trevaloTheme;
const { background, button, interaction, text } = colorTokens;

interface Values {
  low: number;
  high: number;
}

export interface MultiSliderProps {
  /** One value, or the lower and the upper one. Without it the slider keeps its values itself. */
  value?: number | readonly [number, number];
  /** Number of thumbs; follows `value` where there is one. */
  type?: 'single' | 'range';
  min?: number;
  max?: number;
  /** How near the two values may get to each other. */
  minRange?: number;
  step?: number;
  /** The values stand above the track without taking room there. */
  floatingLabel?: boolean;
  disabled?: boolean;
  /** Called with the lower and the upper value. A single value is the lower one. */
  onValueChanged?: (low: number, high: number) => void;
  onSliderTouchStart?: (low: number, high: number) => void;
  onSliderTouchEnd?: (low: number, high: number) => void;
  formatValueLabel?: (value: number) => string;
  /** Name of the slider for screen readers. */
  label?: string;
}

const thumbSize = 24;

/** Where a label begins that stands above the middle of its thumb, as far as there is room. */
function fitLabel(thumbX: number, labelWidth: number, from: number, to: number): number {
  return clamp(thumbX + (thumbSize - labelWidth) / 2, from, Math.max(from, to - labelWidth));
}

/** A track with one thumb or two. Touch, mouse and keys move them. */
export function MultiSlider({
  value,
  type,
  min = 0,
  max = 100,
  minRange = 0,
  step = 1,
  floatingLabel = false,
  disabled = false,
  onValueChanged,
  onSliderTouchStart,
  onSliderTouchEnd,
  formatValueLabel = String,
  label,
}: MultiSliderProps) {
  const isSingle = type ? type === 'single' : typeof value === 'number';
  const [width, setWidth] = useState(0);
  const [labelWidths, setLabelWidths] = useState<Values>({ low: 0, high: 0 });
  const [kept, setKept] = useState<Values>({ low: min, high: max });
  const [isTouched, setTouched] = useState(false);
  const touch = useRef({ start: 0, page: 0, isLow: true, values: kept });

  const [low, high] = typeof value === 'number' ? [value, max] : (value ?? [kept.low, kept.high]);
  // While a finger moves a thumb, its owner may be late with the new value.
  const asked = isTouched ? kept : { low, high };
  const values = { low: clamp(asked.low, min, max), high: clamp(asked.high, min, max) };
  const railWidth = Math.max(0, width - thumbSize);
  const place = { min, max, railWidth };
  const lowX = getOffset(values.low, place);
  const highX = getOffset(values.high, place);

  const move = (isLow: boolean, wanted: number, from: Values): Values => {
    const limit = isSingle ? max : from.high - minRange;
    const next = isLow
      ? { ...from, low: clamp(wanted, min, Math.max(min, limit)) }
      : { ...from, high: clamp(wanted, Math.min(max, from.low + minRange), max) };
    if (next.low !== from.low || next.high !== from.high) {
      setKept(next);
      onValueChanged?.(next.low, next.high);
    }
    return next;
  };

  const findX = ({ nativeEvent }: GestureResponderEvent) => {
    const x = touch.current.start + nativeEvent.pageX - touch.current.page;
    return layoutDirection.isRightToLeft() ? width - x : x;
  };
  const follow = (event: GestureResponderEvent) => {
    const position = findX(event);
    const wanted = getValueForPosition({ position, viewWidth: width, thumbSize, min, max, step });
    const { isLow, values: last } = touch.current;
    touch.current.values = move(isLow, wanted, last);
  };
  const end = () => {
    setTouched(false);
    onSliderTouchEnd?.(touch.current.values.low, touch.current.values.high);
  };

  const drawThumb = (isLow: boolean) => {
    const current = isLow ? values.low : values.high;
    const keys = getSliderKeys(current, { min, max, step });
    const press = (key: string): boolean => {
      const wanted = keys[key];
      if (wanted === undefined || disabled) return false;
      move(isLow, wanted, values);
      return true;
    };
    const keyboard = {
      onKeyDown(event: KeyboardEvent) {
        if (press(event.key)) event.preventDefault();
      },
    };
    const end = isLow ? 'from' : 'to';
    return (
      <View
        role="slider"
        tabIndex={disabled ? -1 : 0}
        aria-label={isSingle ? (label ?? 'Value') : [label, end].filter(Boolean).join(', ')}
        aria-disabled={disabled}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={current}
        aria-valuetext={formatValueLabel(current)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          press(nativeEvent.actionName === 'increment' ? 'ArrowUp' : 'ArrowDown')
        }
        {...keyboard}
        style={[styles.thumb, { start: isLow ? lowX : highX }]}
      >
        <View style={[styles.ring, disabled && styles.offRing]} />
      </View>
    );
  };

  // Two labels stand side by side, however near their thumbs are.
  const room = Math.max(0, width - (isSingle ? 0 : labelWidths.high));
  const lowLabelX = fitLabel(lowX, labelWidths.low, 0, room);
  const highLabelX = fitLabel(highX, labelWidths.high, lowLabelX + labelWidths.low, width);
  const drawLabel = (end: keyof Values, start: number) => (
    <Text
      numberOfLines={1}
      onLayout={({ nativeEvent }) => {
        const measured = nativeEvent.layout.width;
        setLabelWidths((last) => ({ ...last, [end]: measured }));
      }}
      style={[styles.label, disabled && styles.offText, { start }]}
    >
      {formatValueLabel(values[end])}
    </Text>
  );

  return (
    <View style={styles.control} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View aria-hidden style={[styles.labels, floatingLabel && styles.floating]}>
        {drawLabel('low', lowLabelX)}
        {!isSingle && drawLabel('high', highLabelX)}
      </View>
      <View
        onStartShouldSetResponder={() => !disabled}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          const { locationX, pageX } = event.nativeEvent;
          touch.current = { start: locationX, page: pageX, isLow: true, values };
          const x = findX(event) - thumbSize / 2;
          touch.current.isLow = isSingle || isLowCloser(x, lowX, highX);
          setKept(values);
          setTouched(true);
          onSliderTouchStart?.(values.low, values.high);
          follow(event);
        }}
        onResponderMove={follow}
        onResponderRelease={end}
        onResponderTerminate={end}
        style={[styles.area, noScrolling]}
      >
        <View style={styles.untouched}>
          <View style={[styles.rail, disabled && styles.offRail]} />
          <View
            style={[
              styles.rail,
              styles.selected,
              disabled && styles.offRail,
              isSingle
                ? { start: thumbSize / 2, width: lowX }
                : { start: lowX + thumbSize / 2, width: highX - lowX },
            ]}
          />
          {drawThumb(true)}
          {!isSingle && drawThumb(false)}
        </View>
      </View>
    </View>
  );
}

/** A browser would take a finger on the track for a pull at the page. */
const noScrolling = onlyInBrowsers({ touchAction: 'none' });

const styles = StyleSheet.create({
  control: { flex: 1 },
  labels: { height: 20 },
  floating: { position: 'absolute', top: -20, start: 0, end: 0 },
  label: {
    ...typography.smallRegular,
    position: 'absolute',
    minWidth: thumbSize,
    paddingHorizontal: 2,
    textAlign: 'center',
    color: text.colorTextSecondary,
  },
  offText: { color: interaction.colorInteractionDisabled },
  area: { height: 44, justifyContent: 'center' },
  // What is rendered here must not be what a touch is measured from.
  untouched: { height: thumbSize, justifyContent: 'center', pointerEvents: 'none' },
  rail: {
    position: 'absolute',
    start: thumbSize / 2,
    end: thumbSize / 2,
    height: 4,
    borderRadius: cornerRadius.cornerRadiusXXSmall,
    backgroundColor: background.colorBackgroundUtilityLowContrast,
  },
  selected: { end: undefined, backgroundColor: button.colorButtonPrimary },
  offRail: { backgroundColor: interaction.colorInteractionDisabledBackground },
  thumb: { position: 'absolute', width: thumbSize, height: thumbSize, padding: 4 },
  ring: {
    flex: 1,
    borderWidth: 4,
    borderRadius: 8,
    borderColor: button.colorButtonPrimary,
    backgroundColor: background.colorBackgroundLayer01,
  },
  offRing: { borderColor: interaction.colorInteractionDisabled },
});
