import { type Control, type UseFormReturn, useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { BirthDatePicker } from '#/components/inputs/BirthDatePicker';
import { CheckBox } from '#/components/inputs/CheckBox';
import { ControlledDropdownPicker } from '#/components/inputs/ControlledDropdownPicker';
import { ControlledInputField } from '#/components/inputs/ControlledInputField';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { PhoneField } from '#/components/sign-in/fields/PhoneField';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { ContentTag, SignInOption } from '#/constants';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { type FormEnd, useFormSubmission } from '#/hooks/forms/use-form-submission';
import { useNameRule } from '#/hooks/forms/use-name-rule';
import { emailRegex } from '#/hooks/forms/validation';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { LegalRows } from '../default/LegalRows';
import type { LegalRow } from '../default/use-legal-rows';
import type { RegistrationStates } from '../registration-state';
import { useDocuments } from '../use-documents';
import { MexicoFrame } from './MexicoFrame';
import {
  getUserInfo,
  type MexicoRegistrationData,
  MexicoRegistrationStep,
  type UserInfo,
} from './mexico-data';

interface Props {
  data: MexicoRegistrationData;
  states: RegistrationStates;
  saveUserInfo: (info: UserInfo) => Promise<FormEnd>;
  onBack: (typed: UserInfo) => void;
}

/** Step that asks for the new user's name and consents. */
export function MexicoUserInfoStep({ data, states, saveUserInfo, onBack }: Props) {
  const { Translate } = useTranslate();
  const rows = useMexicoDocuments(states);
  const form = useFieldForm<UserInfo>({ defaultValues: getUserInfo(data) });
  const { control, formState, getValues } = form;
  const missing = rows.filter(({ accepted }) => !states.state[accepted]);

  const { submit, ...progress } = useFormSubmission({
    form,
    fields: ['phone'],
    async send(info) {
      return missing.length > 0 ? undefined : saveUserInfo(info);
    },
  });
  /** Submits the step. One press shows all that is missing, in the fields and below the documents. */
  const goOn = () => {
    states.update(Object.fromEntries(missing.map(({ error }) => [error, true])));
    void submit();
  };

  return (
    <MexicoFrame
      step={MexicoRegistrationStep.USER_INFO}
      subTitle={Translate.registrationView_registration_store_detail}
      onBack={() => onBack(getValues())}
    >
      <View style={entryStyles.form}>
        <NameFields form={form} />
        <ContactFields form={form} signInOption={data.signInOption} />
        <PersonalFields form={form} />
        <View>
          <LegalRows rows={rows} states={states} />
          <ConsentBox
            control={control}
            name="isEmailNotificationsChecked"
            title={Translate.MexicoRegistrationView_email_notifications_checkbox}
          />
          <ConsentBox
            control={control}
            name="isNewsletterChecked"
            title={Translate.MexicoRegistrationView_newsletter_checkbox}
          />
        </View>
        <SubmitButton
          title={Translate.MexicoRegistrationView_next_step_button}
          onPress={goOn}
          isReady={formState.isValid && missing.length === 0}
          {...progress}
          testID="btn_user_info_next"
        />
      </View>
    </MexicoFrame>
  );
}

interface ConsentBoxProps {
  control: Control<UserInfo>;
  name: 'isEmailNotificationsChecked' | 'isNewsletterChecked';
  title: string;
}

function ConsentBox({ control, name, title }: ConsentBoxProps) {
  const { field } = useController({ control, name });
  const toggle = () => field.onChange(!field.value);
  return (
    <CheckBox
      value={field.value}
      onPress={toggle}
      title={title}
      onTextPress={toggle}
      testID={`cb_${name}`}
    />
  );
}

/** The two documents that a new user in Mexico must accept. */
function useMexicoDocuments(states: RegistrationStates): LegalRow[] {
  const { Translate } = useTranslate();
  const { OpenHTMLScreen } = useDocuments(states);
  return [
    {
      accepted: 'termsPermission',
      error: 'termsPermissionError',
      isShown: true,
      isRequired: true,
      title: Translate.registrationView_registration_store_terms_checkbox_first,
      document: Translate.registrationView_registration_store_terms_checkbox_second,
      warning: Translate.Error_terms_and_condition_warning_message,
      onOpen: () => OpenHTMLScreen(false, ContentTag.TERMS_AND_CONDITION),
    },
    {
      accepted: 'privacyPolicyNoticePermission',
      error: 'privacyPolicyNoticeError',
      isShown: true,
      isRequired: true,
      title: Translate.registrationView_registration_store_data_protection_checkbox_first,
      document: Translate.registrationView_registration_user_detail_view_privacy_policy,
      warning:
        Translate.registrationView_registration_user_detail_view_privacy_policy_warning_message,
      onOpen: () => OpenHTMLScreen(false, ContentTag.PRIVACY_POLICY_NOTE),
    },
  ];
}

interface FieldsProps {
  form: UseFormReturn<UserInfo>;
}

const fieldProps = { length: 50, isRight: true, fsClass: 'fs-mask' } as const;

function NameFields({ form: { control, resetField, setFocus } }: FieldsProps) {
  const { Translate, ValidationTranslation: messages } = useTranslate();
  const validateName = useNameRule();
  // The form's other fields contain other types than strings.
  const validate = (name: unknown) => validateName(String(name));
  return (
    <>
      <ControlledInputField
        {...fieldProps}
        control={control}
        name="firstName"
        rules={{ required: messages.nameRequired, validate }}
        title={Translate.Profile_name_label}
        placeholder={Translate.Profile_name_placeholder}
        autoComplete="given-name"
        onSubmitEditing={() => setFocus('secondName')}
        onErrorIconClick={() => resetField('firstName', { defaultValue: '' })}
        testID="txt_first_name"
      />
      <ControlledInputField
        {...fieldProps}
        control={control}
        name="secondName"
        rules={{ required: messages.surnameRequired, validate }}
        title={Translate.MexicoRegistrationView_input_second_name_label}
        placeholder={Translate.Profile_lastname_placeholder}
        autoComplete="family-name"
        onSubmitEditing={() => setFocus('secondLastName')}
        onErrorIconClick={() => resetField('secondName', { defaultValue: '' })}
        testID="txt_second_name"
      />
      <ControlledInputField
        {...fieldProps}
        control={control}
        name="secondLastName"
        rules={{ validate }}
        title={useOptional(Translate.Profile_second_last_name_label)}
        placeholder={Translate.Profile_second_last_name_placeholder}
        onErrorIconClick={() => resetField('secondLastName', { defaultValue: '' })}
        testID="txt_second_last_name"
      />
    </>
  );
}

/**
 * Fields for phone number and e-mail address. The one that a code has verified can't be changed.
 */
function ContactFields({
  form: { control, resetField },
  signInOption,
}: FieldsProps & Pick<MexicoRegistrationData, 'signInOption'>) {
  const { Translate, ValidationTranslation: messages } = useTranslate();
  const isByPhone = signInOption === SignInOption.PHONE;
  const optionalEmail = useOptional(Translate.Profile_email_label);
  return (
    <>
      <PhoneField
        control={control}
        name="phone"
        title={Translate.Profile_phone_number_label}
        placeholder={Translate.MexicoLoginView_enter_phone_number_placeholder}
        readOnly={isByPhone}
        autoComplete="tel"
        onErrorIconClick={() => resetField('phone', { defaultValue: '' })}
        testID="txt_phone"
      />
      <ControlledInputField
        {...fieldProps}
        length={undefined}
        control={control}
        name="email"
        rules={{ pattern: { value: emailRegex, message: messages.emailInvalid } }}
        title={isByPhone ? optionalEmail : Translate.Profile_email_label}
        placeholder={Translate.Profile_email_label_placeholder}
        readOnly={!isByPhone}
        keyboardType="email-address"
        autoComplete="email"
        onErrorIconClick={() => resetField('email', { defaultValue: '' })}
        testID="txt_email"
      />
    </>
  );
}

function PersonalFields({ form: { control } }: FieldsProps) {
  const { Translate } = useTranslate();
  const genders = [
    { value: 'female', label: Translate.MexicoRegistrationView_gender_female },
    { value: 'male', label: Translate.MexicoRegistrationView_gender_male },
    { value: 'other', label: Translate.MexicoRegistrationView_gender_other },
  ];
  return (
    <View style={styles.personal}>
      <ControlledDropdownPicker
        control={control}
        name="gender"
        items={genders}
        label={useOptional(Translate.MexicoRegistrationView_gender_label)}
        placeholder={Translate.MexicoRegistrationView_gender_placeholder}
        modalTitle={Translate.MexicoRegistrationView_gender_label}
        showCloseIcon
        testID="gender"
      />
      <BirthDatePicker
        control={control}
        name="birthDate"
        title={useOptional(Translate.RewardOrderSummary_Date_of_birth)}
        placeholder={Translate.RewardOrderSummary_select_date_of_birth}
        modalTitle={Translate.RewardOrderSummary_Date_of_birth}
        testID="birth_date"
      />
    </View>
  );
}

/** Returns a title such as "Email (optional)". */
function useOptional(title: string): string {
  const { Translate } = useTranslate();
  return `${title} (${Translate.Profile_email_label_optional})`;
}

// Unlike others, these fields leave no space for an error message below them.
const styles = StyleSheet.create({ personal: { gap: widthPercent(5) } });
