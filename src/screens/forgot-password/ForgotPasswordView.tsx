import { StyleSheet } from 'react-native';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { AlertPopup } from '#/components/sign-in/AlertPopup';
import { describeEmailCode } from '#/components/sign-in/codes/code-texts';
import { EmailVerify } from '#/components/sign-in/codes/EmailVerify';
import { LockOutPopup } from '#/components/sign-in/codes/LockOutPopup';
import { MobileVerify } from '#/components/sign-in/codes/MobileVerify';
import { growthBookFeatureFlags } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useForgotPassword } from '#/hooks/login/use-forgot-password';
import { views } from '#/hooks/navigation/routes';
import { useStepBack } from '#/hooks/navigation/use-back-key';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useTranslate } from '#/i18n/use-translate';
import { RecoveryFrame } from './RecoveryFrame';

/**
 * Replaces a forgotten password after a code has verified the user's phone number or e-mail
 * address.
 */
export function ForgotPasswordView() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { isOn } = useGBFeatureFlagHook();
  const isNew = isOn(growthBookFeatureFlags.ENABLE_NEW_FORGOT_PASSWORD_UI);
  const start = useScreenParams<'ForgotPassword'>();
  const flow = useForgotPassword(start);
  useStepBack(start.userId === undefined, flow.handleBackClick);
  return (
    <RecoveryFrame
      title={flow.isEmailStep ? Translate.EmailVerify_header : Translate.MobileVerify_header}
      titleTestID="tx_title_Mobile_Verify"
      subTitle={flow.isEmailStep ? undefined : Translate.Authentication_enter_mobile_number_info}
      onBack={flow.handleBackClick}
      footer={<PrivacyPolicyFooter footerContainerStyle={styles.policy} />}
    >
      {flow.isEmailStep ? (
        <EmailVerify
          onEmailVerification={flow.onEmailVerification}
          code={{
            check: flow.emailCheck,
            description: describeEmailCode(Translate, flow.userEmail),
            startVerificationFlow: flow.isCodePopupOpen,
            onCloseModal: flow.closeCodePopup,
            setRedirectedScreen: flow.closeCodePopup,
            onVerified: flow.redirectToResetPassword,
          }}
        />
      ) : (
        <MobileVerify
          design={isNew ? 'newRecovery' : 'classic'}
          inputTitle={
            isNew
              ? Translate.Authentication_phone_number_label
              : Translate.Authentication_mobile_label
          }
          buttonTitle={
            isNew
              ? Translate.Authentication_send_sms_button_label
              : Translate.Authentication_send_sms_code_button_label
          }
          onMobileVerification={flow.onValidateMobileSubmit}
          onPressEmailVerify={flow.onPressEmailVerify}
          onRedirectToRegister={() => RedirectToView(views.registration)}
        />
      )}
      {!!flow.lockedUser && <LockOutPopup userId={flow.lockedUser} onClose={flow.closeLockOut} />}
      <AlertPopup
        visible={flow.isFailed}
        title={Translate.Authentication_registration_check_verification_label}
        text={Translate.PasswordRecovery_forgot_password_try_again}
        buttonTitle={Translate.No_Internet_Try_Again}
        onClose={flow.closeFailure}
        testID="password_failure"
      />
    </RecoveryFrame>
  );
}

const styles = StyleSheet.create({ policy: { marginHorizontal: 0 } });
