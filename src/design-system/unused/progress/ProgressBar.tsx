import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '#/design-system/components/Icon';
import { ShimmerBand } from '#/design-system/components/skeleton/shimmer-band';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow, spacedRow } from '#/utils/viewport';

const { colorTokens, spacing, typography } = trevaloTheme;
const { background, common, feedback, text } = colorTokens;

export interface ProgressBarProps {
  label?: string;
  startLabel?: string;
  endLabel?: string;
  value?: number;
  max?: number;
  /** Indeterminate: a part of the bar moves along it until the task has ended. */
  variant?: 'determinate' | 'indeterminate';
  size?: 'small' | 'medium';
  /** Status of the task. A finished or failed task fills the bar. */
  status?: 'active' | 'success' | 'error';
  containerStyle?: StyleProp<ViewStyle>;
}

const looks = {
  active: { color: common.colorPrimary, icon: undefined },
  success: { color: feedback.colorFeedbackSuccess, icon: 'check-circle-outline' },
  error: { color: feedback.colorFeedbackError, icon: 'error-outline' },
} as const;

function getShare(value: number, max: number): number {
  const share = (Math.min(Math.max(value, 0), max) / max) * 100;
  return Number.isFinite(share) ? share : 0;
}

/** Shows the progress of a task. */
export function ProgressBar({
  label,
  startLabel,
  endLabel,
  value = 0,
  max = 100,
  variant = 'determinate',
  size = 'medium',
  status = 'active',
  containerStyle,
}: ProgressBarProps) {
  const [width, setWidth] = useState(0);
  const { color, icon } = looks[status];
  const isEndless = variant === 'indeterminate' && status === 'active';
  const share = status === 'active' ? getShare(value, max) : 100;
  return (
    <View style={[styles.container, containerStyle]}>
      {!!(label || icon) && (
        <View style={styles.labelRow}>
          <Text style={styles.label}>{label}</Text>
          {icon && <Icon name={icon} color={color} size={size} />}
        </View>
      )}
      <View style={styles.row}>
        {!!startLabel && <Text style={styles.endText}>{startLabel}</Text>}
        <View
          role="progressbar"
          aria-label={label ?? startLabel ?? endLabel ?? 'Progress'}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={isEndless ? undefined : Math.round(share)}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={[styles.track, { height: size === 'small' ? 4 : 8 }]}
        >
          {isEndless ? (
            <ShimmerBand width={width} from={-width / 4} duration={1500} isLinear>
              <View style={[styles.fill, { width: '25%', backgroundColor: color }]} />
            </ShimmerBand>
          ) : (
            <View style={[styles.fill, { width: `${share}%`, backgroundColor: color }]} />
          )}
        </View>
        {!!endLabel && <Text style={styles.endText}>{endLabel}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'flex-start' },
  labelRow: { width: '100%', ...spacedRow, gap: spacing.spacing8, marginBottom: spacing.spacing4 },
  label: { ...typography.xSmallBold, flexShrink: 1, color: text.colorTextSecondary },
  row: { width: '100%', ...centeredRow, gap: spacing.spacing4 },
  endText: { ...typography.xSmallRegular, flexShrink: 1, color: text.colorTextSecondary },
  track: {
    flex: 1,
    minWidth: 40,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: background.colorBackgroundUtilityLowContrast,
  },
  fill: { height: '100%' },
});
