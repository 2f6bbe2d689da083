import { View } from 'react-native';
import { entryStyles } from '#/components/sign-in/entry-styles';
import {
  CustomerNumberField,
  InvoiceNumberField,
  TaxNumberField,
} from '#/components/sign-in/fields/store-number-fields';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { ModalName } from '#/constants';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { useTranslate } from '#/i18n/use-translate';
import { CustomerIDModal } from '../common/CustomerIDModal';
import { useFirstStep } from '../common/use-first-step';
import type { StepProps } from '../registration';
import { PrivacyPolicyCheckBox } from './PrivacyPolicyCheckBox';

/** Finds the user's store by two numbers: the tax and customer ones, or those on an invoice. */
export function UserVerification({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { rules, states } = registration;
  const { taxId, erpId, invoiceNumber } = states.state;
  const secondField = rules.isCustomerID ? 'invoiceNumber' : 'sapNumber';
  const form = useFieldForm({
    // Restores the input for users who come back from the next step.
    defaultValues: {
      personalId: rules.isCustomerID ? erpId : taxId,
      sapNumber: erpId,
      invoiceNumber,
    },
  });
  const { control } = form;

  const wrongNumbers = rules.isCustomerID
    ? Translate.Authentication_welcome_Incorrect_Cust_Invoice_Number
    : Translate.Authentication_welcome_Incorrect_CNPJ_number_or_Trevalo_code;

  const next = useFirstStep({
    registration,
    form,
    identify: (values) =>
      registration.onValidateProfileSubmit({
        personalId: values.personalId,
        [secondField]: values[secondField],
      }),
    // Either number may be wrong, so both fields are marked. The message is below the second one.
    getErrorMessages: (_, accountExistsMessage) => ({
      personalId: '',
      [secondField]: accountExistsMessage ?? wrongNumbers,
    }),
  });
  const last = { control, onSubmitEditing: next.onPress };

  return (
    <View style={entryStyles.form} testID="vw_user_verification">
      {rules.isCustomerID ? (
        <>
          <CustomerNumberField
            control={control}
            name="personalId"
            autoFocus
            testID="txt_personal_id"
          />
          <CustomerIDModal modalName={ModalName.CustomerIDModal} />
          <InvoiceNumberField {...last} name="invoiceNumber" testID="txt_invoice_number" />
          <CustomerIDModal modalName={ModalName.InvoiceIDModal} />
        </>
      ) : (
        <>
          <TaxNumberField control={control} name="personalId" autoFocus testID="txt_personal_id" />
          <CustomerNumberField {...last} name="sapNumber" testID="txt_sap_number" />
          <CustomerIDModal modalName={ModalName.CustomerIDModal} />
        </>
      )}
      <PrivacyPolicyCheckBox registration={registration} />
      <SubmitButton
        {...next}
        title={Translate.Authentication_next_step_button_label}
        testID="btn_user_verification_next"
      />
    </View>
  );
}
