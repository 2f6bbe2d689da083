import { describeEmailCode, describePhoneCode } from '#/components/sign-in/codes/code-texts';
import type { CodeStep } from '#/components/sign-in/codes/MobileVerify';
import { OTPFlowType, OtpVerificationFromTypes } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useCodeChecks } from '#/hooks/login/code-checks';
import { useTranslate } from '#/i18n/use-translate';
import type { Registration } from './registration';
import type { RegistrationSequence } from './site-rules';
import { RegistrationSteps } from './steps';

/**
 * Sequences in which the user can verify an e-mail address in place of the phone number. Elsewhere
 * they need the code from the text message.
 */
const sequencesWithEmail: readonly RegistrationSequence[] = ['default', 'phoneNumber'];

/** The pop-ups in which an owner verifies their phone number, or an e-mail address in its place. */
export function useCodePopups(registration: Registration): Record<'phone' | 'email', CodeStep> {
  const { rules, states } = registration;
  const { state, update } = states;
  const { phoneNumber: mobile, userEmail: email } = state;
  const { Translate } = useTranslate();
  const { Registration_EmailVerificationStep: isEmailOffered } = useFeatureFlagHook();
  const { createPhoneCheck, createEmailCheck } = useCodeChecks();
  const user = { mobile, otpFlowType: OTPFlowType.Registration };

  const close = () =>
    update({ verifyMobileRequestCodeVisible: false, verifyRequestCodeVisible: false });
  const common = {
    showLockedErrorModalView: state.showLockedErrorModal,
    onCloseModal: close,
    setRedirectedScreen() {
      close();
      update({ showLockedErrorModal: false });
    },
  };
  return {
    phone: {
      ...common,
      check: createPhoneCheck(user),
      triggerFrom: OtpVerificationFromTypes.RegistrationVerifyMobile,
      description: describePhoneCode(Translate, mobile),
      startVerificationFlow: state.verifyMobileRequestCodeVisible,
      onVerified: registration.onPhoneVerificationComplete,
      isEmailFlowVisible: isEmailOffered && sequencesWithEmail.includes(rules.sequence),
      onPressEmailVerify() {
        close();
        update({ registrationStep: RegistrationSteps.EmailVerificationStep });
      },
    },
    email: {
      ...common,
      check: createEmailCheck({ ...user, email }),
      triggerFrom: OtpVerificationFromTypes.RegistrationVerifyEmail,
      description: describeEmailCode(Translate, email),
      startVerificationFlow: state.verifyRequestCodeVisible,
      onVerified: registration.onEmailVerificationComplete,
    },
  };
}
