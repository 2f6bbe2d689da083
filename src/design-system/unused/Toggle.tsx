import { StyleSheet, Text, View } from 'react-native';
import { Shimmer } from '#/design-system/components/skeleton/Shimmer';
import { TouchableWrapper } from '#/design-system/Touchable';
import { type Theme, useTheme } from '#/design-system/theme/themes';
import { centeredRow, square } from '#/utils/viewport';

export interface ToggleProps {
  toggle?: boolean;
  onToggle?: () => void;
  label?: string;
  labelPosition?: 'left' | 'top';
  value?: string;
  state?: 'enabled' | 'disabled' | 'skeleton';
  isDark?: boolean;
}

function trackColor({ colors }: Theme, isDisabled: boolean, isOn: boolean): string {
  if (isDisabled) return colors.gray[400];
  return isOn ? colors.primary[500] : colors.gray[800];
}

function textColor({ colors }: Theme, isDisabled: boolean, isDark: boolean): string {
  if (isDisabled) return colors.gray[400];
  return isDark ? colors.gray[50] : colors.gray[700];
}

/** Controlled: shows `toggle` and calls back on a press; the parent component changes it. */
export function Toggle({
  toggle = false,
  onToggle,
  label,
  labelPosition = 'left',
  value,
  state = 'enabled',
  isDark = false,
}: ToggleProps) {
  const theme = useTheme(isDark);
  const isLoading = state === 'skeleton';
  const isDisabled = state === 'disabled';
  const color = textColor(theme, isDisabled, isDark);
  return (
    <View style={labelPosition === 'top' ? styles.column : styles.row}>
      {!!label &&
        (isLoading ? (
          <Shimmer width={81} height={10} radius={4} duration={1000} testID="skeleton-label" />
        ) : (
          <Text style={[theme.typography.smallRegular, { color }]}>{label}</Text>
        ))}
      <View style={centeredRow}>
        {isLoading ? (
          <Shimmer width={48} height={24} radius={12} duration={1000} testID="skeleton-switch" />
        ) : (
          <TouchableWrapper
            testID="toggle-pressable"
            role="switch"
            aria-checked={toggle}
            aria-label={label ?? value}
            disabled={isDisabled}
            hitSlop={10}
            onPress={() => onToggle?.()}
            activeOpacity={0.8}
            style={[
              styles.track,
              toggle && styles.on,
              { backgroundColor: trackColor(theme, isDisabled, toggle) },
            ]}
          >
            <View
              style={[
                styles.knob,
                { backgroundColor: isDisabled ? theme.colors.gray[800] : '#ffffff' },
              ]}
            />
          </TouchableWrapper>
        )}
        {!!value && (
          <View style={styles.value}>
            {isLoading ? (
              <Shimmer width={42} height={12} radius={4} duration={1000} testID="skeleton-value" />
            ) : (
              <Text style={[theme.typography.bodyRegular, { color }]}>{value}</Text>
            )}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', gap: 8 },
  row: { ...centeredRow, gap: 8 },
  track: {
    width: 48,
    height: 24,
    borderRadius: 24,
    padding: 3,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  on: { alignItems: 'flex-end' },
  knob: { ...square(18), borderRadius: 13 },
  value: { marginStart: 8 },
});
