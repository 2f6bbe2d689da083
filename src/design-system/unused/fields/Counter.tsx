import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonIcon } from '#/design-system/components/ButtonIcon';
import { FieldBox, type FieldTouch } from '#/design-system/components/fields/FieldBox';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { trevaloTheme } from '#/design-system/theme/themes';

const { colorTokens, spacing, typography } = trevaloTheme;
const { background, border, feedback, interaction, text } = colorTokens;

export interface CounterProps {
  value?: number;
  onChange?: (value: number) => void;
  /** Maximum value. A higher one can be typed, but is marked as an error. */
  maxValue?: number;
  disabled?: boolean;
  size?: 'medium' | 'small';
  showSkeleton?: boolean;
  label?: string;
}

const sizes = {
  medium: { height: spacing.spacing40, width: 150 },
  small: { height: spacing.spacing32, width: 140 },
} as const;

function getBorderColor({ isFocused, isPressed }: FieldTouch, hasError: boolean): string {
  if (isPressed) return interaction.colorInteractionHover;
  if (hasError) return feedback.colorFeedbackError;
  return isFocused ? interaction.colorInteractionFocus : border.colorBorderDefault;
}

/** A whole number between a minus and a plus. */
export function Counter({
  value = 0,
  onChange,
  maxValue,
  disabled = false,
  size = 'medium',
  showSkeleton = false,
  label = 'Quantity',
}: CounterProps) {
  const [count, setCount] = useState(value);
  const [prevValue, setPrevValue] = useState(value);
  const [hasError, setError] = useState(false);
  const [isFocused, setFocused] = useState(false);
  // A changed prop overrides the count, unless it is 0.
  if (prevValue !== value) {
    setPrevValue(value);
    if (value !== 0) setCount(value);
  }

  const { height, width } = sizes[size];
  if (showSkeleton) return <Shimmer width={width} height={height} radius={4} />;

  const change = (typed: string) => {
    const wanted = Number.parseInt(typed, 10);
    if (!Number.isNaN(wanted)) setError(Boolean(maxValue) && wanted > (maxValue ?? 0));
    const next = wanted || 0;
    setCount(next);
    onChange?.(next);
  };
  const steps = { ArrowUp: 1, ArrowDown: -1 };
  const canStep = (by: number) => !disabled && (by > 0 ? count !== maxValue : count !== 0);
  const step = (by: number) => {
    if (canStep(by)) change(String(count + by));
  };

  return (
    <View role="group" aria-label={label} style={[styles.row, { minWidth: width }]}>
      <ButtonIcon
        icon="remove"
        label="Decrease"
        size={size}
        disabled={!canStep(-1)}
        onPress={() => step(-1)}
        containerStyle={styles.minus}
      />
      <FieldBox
        aria-label={label}
        inputMode="numeric"
        value={String(count)}
        onChangeText={change}
        onKeyPress={({ nativeEvent: { key } }) => {
          if (key === 'ArrowUp' || key === 'ArrowDown') step(steps[key]);
        }}
        disabled={disabled}
        getBorderColor={(touch) => getBorderColor(touch, hasError)}
        onFocusChange={setFocused}
        boxStyle={[styles.field, { minHeight: height }]}
        style={[styles.text, count === 0 && !isFocused && styles.none]}
      />
      <ButtonIcon
        icon="add"
        label="Increase"
        size={size}
        disabled={!canStep(1)}
        onPress={() => step(1)}
        containerStyle={styles.plus}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', alignSelf: 'flex-start' },
  minus: { borderEndWidth: 0, borderStartEndRadius: 0, borderEndEndRadius: 0 },
  plus: { borderStartWidth: 0, borderStartStartRadius: 0, borderEndStartRadius: 0 },
  field: {
    width: 70,
    flexGrow: 1,
    borderRadius: 0,
    backgroundColor: background.colorBackgroundLayer01,
  },
  text: { ...typography.bodyRegular, textAlign: 'center', color: text.colorTextPrimary },
  none: { color: interaction.colorInteractionDisabled },
});
