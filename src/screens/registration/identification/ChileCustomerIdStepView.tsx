import { View } from 'react-native';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { numberHyphenRegex, onlyNumberRegex } from '#/hooks/forms/validation';
import { useTranslate } from '#/i18n/use-translate';
import { NumberHelp } from '../common/NumberHelp';
import { useFirstStep } from '../common/use-first-step';
import type { StepProps } from '../registration';

const fieldProps = { isShowErrorIcon: true, fsClass: 'fs-mask' } as const;

/** Finds a Chilean store by its RUT and the maker's number. */
export function ChileCustomerIdStepView({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { taxId, erpId } = registration.states.state;
  const form = useFieldForm({ defaultValues: { rut: taxId, customerId: erpId } });
  const { control } = form;
  const incorrectRut = Translate.ChileCustomerIdStepView_rut_input_field_incorrect_error;
  const incorrectNumbers = Translate.ChileCustomerIdStepView_rut_or_customer_id_incorrect_error;

  const next = useFirstStep({
    registration,
    form,
    identify: registration.onValidateProfileSubmit,
    getErrorMessages: (_, accountExistsMessage) => ({
      rut: '',
      customerId: accountExistsMessage
        ? Translate.ChileCustomerIdStepView_user_already_registered_error
        : incorrectNumbers,
    }),
  });

  return (
    <View style={entryStyles.form} testID="vw_chile_customer_id">
      <ControlledInputField
        control={control}
        name="rut"
        title={Translate.ChileCustomerIdStepView_rut_input_field_title}
        placeholder={Translate.ChileCustomerIdStepView_rut_input_field_label}
        // The last character can be a K.
        autoCapitalize="characters"
        content="hyphenated"
        length={11}
        rules={{
          required: Translate.ChileCustomerIdStepView_rut_input_field_required_error,
          minLength: { value: 7, message: incorrectRut },
          pattern: { value: numberHyphenRegex, message: incorrectRut },
        }}
        autoFocus
        {...fieldProps}
        testID="txt_rut"
      />
      <ControlledInputField
        control={control}
        name="customerId"
        title={Translate.ChileCustomerIdStepView_customer_id_input_field_title}
        placeholder={Translate.ChileCustomerIdStepView_customer_id_input_field_placeholder}
        keyboardType="numeric"
        length={10}
        rules={{
          required: Translate.ChileCustomerIdStepView_customer_id_required_error,
          pattern: { value: onlyNumberRegex, message: incorrectNumbers },
        }}
        onSubmitEditing={next.onPress}
        {...fieldProps}
        testID="txt_customer_id"
      />
      <NumberHelp
        title={Translate.ChileCustomerIdStepView_secondary_link_text}
        text={Translate.ChileCustomerIdStepView_bottomsheet_subtitle_text}
        image={getAppImagesById(AppImagesId.BottomSheetImage)}
        testID="customer_id_help"
      />
      <SubmitButton
        {...next}
        hasArrow
        title={Translate.ChileCustomerIdStepView_next_btn}
        testID="btn_chile_customer_id_next"
      />
    </View>
  );
}
