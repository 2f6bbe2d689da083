import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { webOnlyStyle } from '#/design-system/browser-style';
import { getSliderKeys } from '#/design-system/components/slider/slider-keys';
import { trevaloTheme } from '#/design-system/theme/themes';
import { layoutDirection } from '#/platform/layout-direction';
import { fill, square } from '#/utils/viewport';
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
  /** Number of thumbs; ignored if `value` is set. */
  type?: 'single' | 'range';
  min?: number;
  max?: number;
  /** Minimum distance between the two values. */
  minRange?: number;
  step?: number;
  /** Renders the values above the track without using space in the layout. */
  floatingLabel?: boolean;
  disabled?: boolean;
  /** Called with the lower and the upper value. A single value is the lower one. */
  onValueChanged?: (low: number, high: number) => void;
  onSliderTouchStart?: (low: number, high: number) => void;
  onSliderTouchEnd?: (low: number, high: number) => void;
  formatValueLabel?: (value: number) => string;
  /** Accessibility label of the slider. */
  label?: string;
}

const thumbSize = 24;

/**
 * Returns the start position of a label that is centred above its thumb, within the given limits.
 */
function fitLabel(thumbX: number, labelWidth: number, from: number, to: number): number {
  return clamp(thumbX + (thumbSize - labelWidth) / 2, from, Math.max(from, to - labelWidth));
}

/** A slider with one or two thumbs, for touch, mouse and keyboard. */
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
  const [ownValues, setOwnValues] = useState<Values>({ low: min, high: max });
  const [isTouched, setTouched] = useState(false);
  const touch = useRef({ start: 0, page: 0, isLow: true, values: ownValues });

  const [low, high] =
    typeof value === 'number' ? [value, max] : (value ?? [ownValues.low, ownValues.high]);
  // While the user drags a thumb, the parent component may pass the new value too late.
  const requested = isTouched ? ownValues : { low, high };
  const values = { low: clamp(requested.low, min, max), high: clamp(requested.high, min, max) };
  const railWidth = Math.max(0, width - thumbSize);
  const railRange = { min, max, railWidth };
  const lowX = getOffset(values.low, railRange);
  const highX = getOffset(values.high, railRange);

  const move = (isLow: boolean, wanted: number, from: Values): Values => {
    const limit = isSingle ? max : from.high - minRange;
    const next = isLow
      ? { ...from, low: clamp(wanted, min, Math.max(min, limit)) }
      : { ...from, high: clamp(wanted, Math.min(max, from.low + minRange), max) };
    if (next.low !== from.low || next.high !== from.high) {
      setOwnValues(next);
      onValueChanged?.(next.low, next.high);
    }
    return next;
  };

  const findX = ({ nativeEvent }: GestureResponderEvent) => {
    const x = touch.current.start + nativeEvent.pageX - touch.current.page;
    return layoutDirection.isRightToLeft() ? width - x : x;
  };
  const moveToTouch = (event: GestureResponderEvent) => {
    const position = findX(event);
    const wanted = getValueForPosition({ position, viewWidth: width, thumbSize, min, max, step });
    const { isLow, values: last } = touch.current;
    touch.current.values = move(isLow, wanted, last);
  };
  const endTouch = () => {
    setTouched(false);
    onSliderTouchEnd?.(touch.current.values.low, touch.current.values.high);
  };

  const renderThumb = (isLow: boolean) => {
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
    const thumbName = isLow ? 'from' : 'to';
    return (
      <View
        role="slider"
        tabIndex={disabled ? -1 : 0}
        aria-label={isSingle ? (label ?? 'Value') : [label, thumbName].filter(Boolean).join(', ')}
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

  // Keeps two labels side by side, however close their thumbs are.
  const lowLabelLimit = Math.max(0, width - (isSingle ? 0 : labelWidths.high));
  const lowLabelX = fitLabel(lowX, labelWidths.low, 0, lowLabelLimit);
  const highLabelX = fitLabel(highX, labelWidths.high, lowLabelX + labelWidths.low, width);
  const renderLabel = (end: keyof Values, start: number) => (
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
    <View style={fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View aria-hidden style={[styles.labels, floatingLabel && styles.floating]}>
        {renderLabel('low', lowLabelX)}
        {!isSingle && renderLabel('high', highLabelX)}
      </View>
      <View
        onStartShouldSetResponder={() => !disabled}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          const { locationX, pageX } = event.nativeEvent;
          touch.current = { start: locationX, page: pageX, isLow: true, values };
          const x = findX(event) - thumbSize / 2;
          touch.current.isLow = isSingle || isLowCloser(x, lowX, highX);
          setOwnValues(values);
          setTouched(true);
          onSliderTouchStart?.(values.low, values.high);
          moveToTouch(event);
        }}
        onResponderMove={moveToTouch}
        onResponderRelease={endTouch}
        onResponderTerminate={endTouch}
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
          {renderThumb(true)}
          {!isSingle && renderThumb(false)}
        </View>
      </View>
    </View>
  );
}

/** Otherwise the browser would scroll the page when a thumb is dragged. */
const noScrolling = webOnlyStyle({ touchAction: 'none' });

const styles = StyleSheet.create({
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
  // Touches must be measured from the track, not from the elements inside it.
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
  thumb: { position: 'absolute', ...square(thumbSize), padding: 4 },
  ring: {
    flex: 1,
    borderWidth: 4,
    borderRadius: 8,
    borderColor: button.colorButtonPrimary,
    backgroundColor: background.colorBackgroundLayer01,
  },
  offRing: { borderColor: interaction.colorInteractionDisabled },
});
