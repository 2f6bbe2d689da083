import { View } from 'react-native';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { useTranslate } from '#/i18n/use-translate';
import { useFirstStep } from '../common/use-first-step';
import type { StepProps } from '../registration';
import { FixedNumberField } from './FixedNumberField';

/** Finds a store by the maker's number and the one in the commercial register. */
export function UserCustomerIdWithCrNumber({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { rules } = registration;
  const form = useFieldForm({
    defaultValues: { customerId: '', crNumber: '' },
    mode: 'onTouched',
  });
  const next = useFirstStep({
    registration,
    form,
    identify: registration.onValidateProfileSubmit,
    getErrorMessages: (_, accountExistsMessage) => ({
      customerId: '',
      crNumber: accountExistsMessage ?? Translate.Authentication_Incorrect_cr_or_customerid,
    }),
  });
  return (
    <View style={entryStyles.form} testID="vw_customer_id_and_cr_number">
      <FixedNumberField
        control={form.control}
        name="customerId"
        kind="CUSTOMER_ID"
        length={rules.CustomerIdLength}
        waitsForBlur
        onErrorIconClick={() => form.resetField('customerId')}
        autoFocus
        testID="txt_customer_id"
      />
      <FixedNumberField
        control={form.control}
        name="crNumber"
        kind="CR_NUMBER"
        length={rules.CrMaxLength}
        minLength={rules.CrMaxLength}
        waitsForBlur
        onErrorIconClick={() => form.resetField('crNumber')}
        onSubmitEditing={next.onPress}
        testID="txt_cr_number"
      />
      <SubmitButton
        {...next}
        title={Translate.Authentication_next_step_button_label}
        testID="btn_customer_id_and_cr_number_next"
      />
    </View>
  );
}
