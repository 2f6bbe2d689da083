import { StyleSheet, View } from 'react-native';
import { LinkButton } from '#/components/buttons/LinkButton';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { type FormEnd, useFormSubmission } from '#/hooks/forms/use-form-submission';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { FormHeading } from '../FormHeading';
import { PhoneField } from '../fields/PhoneField';
import { SubmitButton } from '../SubmitButton';
import { ByEmail } from './CodeEntry';
import { OTPVerifyModal, type OTPVerifyModalProps } from './OTPVerifyModal';

export type CodeStep = Omit<
  OTPVerifyModalProps,
  'headerLabel' | 'subTitle' | 'submitBtnTitle' | 'testID' | 'submitTestID'
>;

/**
 * Test ids of the button in each design. Only the classic one has an arrow, and the new one is never
 * grey.
 */
const submitTestIDs = {
  classic: 'vw_send_code_btn_inner',
  new: 'lb_already_have_account',
  newRecovery: 'mv_send_code_btn',
} as const;

interface Props {
  design?: keyof typeof submitTestIDs;
  /** Initial value of the field, for users who come back to it. */
  phone?: string;
  title?: string;
  subTitle?: string;
  inputTitle?: string;
  placeholder?: string;
  buttonTitle?: string;
  /** Requests the code. */
  onMobileVerification: (values: { phone: string }) => Promise<FormEnd>;
  /**
   * Props of the pop-up in which the user types the code. Without them another screen asks for it.
   */
  code?: CodeStep;
  onPressEmailVerify?: () => void;
  /** Opens the registration. Without it there is no link to it. */
  onRedirectToRegister?: () => void;
  testID?: string;
}

/** Asks for a phone number, and verifies it with a code from a text message. */
export function MobileVerify({
  design = 'classic',
  phone = '',
  title,
  subTitle,
  inputTitle,
  placeholder,
  buttonTitle,
  onMobileVerification,
  code,
  onPressEmailVerify,
  onRedirectToRegister,
  testID = 'sb_mobile_verify',
}: Props) {
  const { Translate } = useTranslate();
  const isNew = design === 'new';
  const form = useFieldForm({
    defaultValues: { phone },
  });
  const { control, formState, resetField } = form;
  const { submit, ...progress } = useFormSubmission({
    form,
    fields: ['phone'],
    send: onMobileVerification,
  });

  return (
    <View style={styles.form} testID={testID}>
      <FormHeading title={title} subTitle={subTitle} />
      <PhoneField
        control={control}
        name="phone"
        title={
          inputTitle ?? (isNew ? Translate.MobileVerify_phone_title : Translate.MobileVerify_title)
        }
        placeholder={
          placeholder ??
          (isNew ? Translate.MobileVerify_input_placeHolder : Translate.MobileVerify_placeHolder)
        }
        labelStyleChange={design !== 'classic'}
        isShowErrorIcon={isNew}
        listsRules
        onErrorIconClick={() => resetField('phone', { defaultValue: '' })}
        onSubmitEditing={submit}
        autoFocus
        testID="txt_mobile_verification"
      />
      <SubmitButton
        title={buttonTitle ?? Translate.Authentication_verify_button_label}
        onPress={submit}
        isReady={isNew || formState.isValid}
        hasArrow={design === 'classic'}
        {...progress}
        testID={submitTestIDs[design]}
        containerTestID="vw_send_code_btn"
      />
      {onPressEmailVerify && <ByEmail onPress={onPressEmailVerify} />}
      {onRedirectToRegister && (
        <LinkButton
          btnLinkTitle={Translate.WelcomeView_register_now_button_label}
          onPress={onRedirectToRegister}
          viewStyle={styles.register}
          testID="register_now"
        />
      )}
      {code && (
        <OTPVerifyModal
          {...code}
          headerLabel={Translate.Authentication_Verify_phone_number_heading}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: widthPercent(4) },
  register: { justifyContent: 'flex-start' },
});
