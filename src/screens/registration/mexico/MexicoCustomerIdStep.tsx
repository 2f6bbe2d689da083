import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { PhoneField } from '#/components/sign-in/fields/PhoneField';
import { EmailInputField } from '#/components/sign-in/fields/sign-in-fields';
import { CustomerNumberField } from '#/components/sign-in/fields/store-number-fields';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { SignInOption } from '#/constants';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { useFormSubmission } from '#/hooks/forms/use-form-submission';
import { emailRegex } from '#/hooks/forms/validation';
import { useTranslate } from '#/i18n/use-translate';
import { MexicoFrame } from './MexicoFrame';
import { MyCustomerIdBottomSheet } from './MyCustomerIdBottomSheet';
import { type MexicoRegistrationData, MexicoRegistrationStep } from './mexico-data';
import type { CustomerError, CustomerValues } from './use-mexico-registration';

interface Props {
  data: MexicoRegistrationData;
  validateCustomer: (values: CustomerValues) => Promise<CustomerError>;
  onBack: (typed: CustomerValues) => void;
}

/**
 * Step that asks for the store's number, and for the phone number or e-mail address to sign in
 * with.
 */
export function MexicoCustomerIdStep({ data, validateCustomer, onBack }: Props) {
  const { Translate, ValidationTranslation: messages } = useTranslate();
  const [isHelpOpen, setHelpOpen] = useState(false);
  const { signInOption, customerId, phone, email } = data;
  const contact = signInOption === SignInOption.EMAIL ? 'email' : 'phone';
  const form = useFieldForm<CustomerValues>({ defaultValues: { customerId, phone, email } });
  const { control, formState, getValues, resetField, setError, setFocus } = form;

  const { submit, ...progress } = useFormSubmission({
    form,
    fields: ['customerId'],
    async send(values) {
      const error = await validateCustomer(values);
      if (typeof error !== 'object') return error;
      if (!error.isContact) return { refusal: error.message };
      setError(contact, { type: 'custom', message: error.message });
      return undefined;
    },
  });
  const last = { control, onSubmitEditing: submit };

  return (
    <MexicoFrame
      step={MexicoRegistrationStep.CUSTOMER_ID}
      subTitle={Translate.MexicoRegistrationView_customer_id_header_subtitle}
      onBack={() => onBack(getValues())}
    >
      <View style={entryStyles.form}>
        <View>
          <CustomerNumberField
            control={control}
            name="customerId"
            onSubmitEditing={() =>
              signInOption === SignInOption.GOOGLE ? submit() : setFocus(contact)
            }
            isRight
            onErrorIconClick={() => resetField('customerId', { defaultValue: '' })}
            autoFocus
            testID="txt_customer_id"
          />
          <SecondaryLinkButton
            title={Translate.Registration_my_customer_id}
            onPress={() => setHelpOpen(true)}
            style={styles.help}
            testID="my_customer_id"
          />
        </View>
        {signInOption === SignInOption.PHONE && (
          <PhoneField
            {...last}
            name="phone"
            title={Translate.Authentication_mobile_label}
            placeholder={Translate.MexicoLoginView_enter_phone_number_placeholder}
            onErrorIconClick={() => resetField('phone', { defaultValue: '' })}
            testID="txt_phone"
          />
        )}
        {signInOption === SignInOption.EMAIL && (
          <EmailInputField
            {...last}
            name="email"
            rules={{
              required: messages.emailRequired,
              pattern: { value: emailRegex, message: messages.emailInvalid },
            }}
            title={Translate.MexicoLoginView_email_label}
            placeholder={Translate.MexicoLoginView_enter_email_placeholder}
            onErrorIconClick={() => resetField('email', { defaultValue: '' })}
            testID="txt_email"
          />
        )}
        <SubmitButton
          title={Translate.MexicoRegistrationView_next_step_button}
          onPress={submit}
          isReady={formState.isValid}
          {...progress}
          testID="btn_customer_next"
        />
      </View>
      <MyCustomerIdBottomSheet isVisible={isHelpOpen} onClose={() => setHelpOpen(false)} />
    </MexicoFrame>
  );
}

const styles = StyleSheet.create({
  // Closer to its own field than to the next one.
  help: { alignSelf: 'flex-start', minHeight: 44, alignItems: 'flex-start' },
});
