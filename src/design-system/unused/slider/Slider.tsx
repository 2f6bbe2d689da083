import { StyleSheet, Text, View } from 'react-native';
import { Label } from '#/design-system/components/Label';
import { trevaloTheme } from '#/design-system/theme/themes';
import { centeredRow } from '#/utils/viewport';
import { Feedback, type FeedbackProps } from '../Feedback';
import { MultiSlider, type MultiSliderProps } from './MultiSlider';

const { colorTokens, spacing, typography } = trevaloTheme;

export interface SliderProps extends Omit<MultiSliderProps, 'label'> {
  title?: string;
  // These two are rendered at the ends of the track.
  labelLeading?: string;
  labelTrailing?: string;
  feedbackText?: string;
  feedbackType?: FeedbackProps['variant'];
}

/** Chooses one value or a range of values, between a title and a message. */
export function Slider({
  title,
  labelLeading,
  labelTrailing,
  feedbackText,
  feedbackType,
  ...control
}: SliderProps) {
  const { disabled, floatingLabel } = control;
  const endText = [
    styles.endText,
    !floatingLabel && styles.lowered,
    disabled && { color: colorTokens.interaction.colorInteractionDisabled },
  ];
  return (
    <View>
      <Label label={title} disabled={disabled} />
      <View style={styles.row}>
        {!!labelLeading && <Text style={endText}>{labelLeading}</Text>}
        <MultiSlider {...control} label={title} />
        {!!labelTrailing && <Text style={endText}>{labelTrailing}</Text>}
      </View>
      <Feedback message={feedbackText} variant={feedbackType} disabled={disabled} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: spacing.spacing8 },
  endText: { ...typography.smallRegular, color: colorTokens.text.colorTextSecondary },
  // Aligns the label with the track, not with the values above it.
  lowered: { marginTop: 20 },
});
