import type { Control, UseFormResetField } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Divider } from '#/components/display/Divider';
import { H6 } from '#/components/display/H6';
import { BirthDatePicker } from '#/components/inputs/BirthDatePicker';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import type { DateRecord } from '#/hooks/ui/use-calendar';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { VisaRewardType } from './card-terms';
import { VendorCard } from './VendorCard';

export type CardFormat = (typeof VisaRewardType)[keyof typeof VisaRewardType];

export interface HolderValues {
  IDNumber: string;
  DOB: DateRecord | null;
}

/** Matches a letter or a digit, followed by seven digits and a letter. */
const idNumberRegex = /^[a-z\d]\d{7}[a-z]$/i;
const idLength = 9;

interface RewardTypeSelectionProps {
  visaRewardType?: CardFormat;
  onPressRewardFormat: (format: CardFormat) => void;
  control: Control<HolderValues>;
  resetField: UseFormResetField<HolderValues>;
  enableFooterSeparator?: boolean;
}

/** Asks for the format of a payment card, and for the holder's data of a digital one. */
export function RewardTypeSelection({
  visaRewardType,
  onPressRewardFormat,
  control,
  resetField,
  enableFooterSeparator = false,
}: RewardTypeSelectionProps) {
  const { CalendarTranslation, Translate, ValidationTranslation: messages } = useTranslate();
  const formats = [
    { format: VisaRewardType.digital, text: Translate.RewardOrderSummary_digital_format },
    { format: VisaRewardType.physical, text: Translate.RewardOrderSummary_physical_format },
  ];
  return (
    <View style={styles.section}>
      <H6>{Translate.RewardOrderSummary_pick_reward_format}</H6>
      <View role="radiogroup" style={styles.formats}>
        {formats.map(({ format, text }) => (
          <VendorCard
            key={format}
            text={text}
            isSelected={format === visaRewardType}
            onPress={() => onPressRewardFormat(format)}
            style={styles.format}
          />
        ))}
      </View>
      <Divider />
      {visaRewardType === VisaRewardType.digital && (
        <>
          <ControlledInputField
            control={control}
            name="IDNumber"
            rules={{
              required: messages.idRequired,
              pattern: { value: idNumberRegex, message: messages.idInvalid ?? '' },
            }}
            title={Translate.RewardOrderSummary_id_number_title}
            placeholder={Translate.RewardOrderSummary_id_number_placeholder}
            length={idLength}
            content="alphanumeric"
            isRight
            onErrorIconClick={() => resetField('IDNumber', { defaultValue: '' })}
            fsClass="fs-mask"
            testID="input_id_number"
          />
          <BirthDatePicker
            control={control}
            name="DOB"
            rules={{ required: messages.dobRequired }}
            title={Translate.RewardOrderSummary_Date_of_birth}
            placeholder={Translate.RewardOrderSummary_DD_MM_YYYY}
            modalTitle={Translate.RewardOrderSummary_select_date_of_birth}
            translate={CalendarTranslation}
            onErrorIconClick={() => resetField('DOB', { defaultValue: null })}
            testID="date_of_birth"
          />
          {enableFooterSeparator && <Divider />}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(3) },
  formats: { flexDirection: 'row', justifyContent: 'space-between' },
  format: {
    flexDirection: 'row-reverse',
    paddingHorizontal: 0,
    borderWidth: 0,
    backgroundColor: undefined,
  },
});
