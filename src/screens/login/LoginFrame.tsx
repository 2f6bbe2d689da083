import type { ReactNode } from 'react';
import { CreatePassword } from '#/components/sign-in/CreatePassword';
import { describeEmailCode } from '#/components/sign-in/codes/code-texts';
import { EmailVerify } from '#/components/sign-in/codes/EmailVerify';
import { EntryFrame } from '#/components/sign-in/EntryFrame';
import { LoginSteps } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useStepBack } from '#/hooks/navigation/use-back-key';
import { useTranslate } from '#/i18n/use-translate';
import { LoginAlerts } from './LoginAlerts';
import { PhoneNumberUpdate } from './PhoneNumberUpdate';
import { TermsConditions } from './TermsConditions';
import type { LoginAuth } from './use-login-auth';

interface Props {
  auth: LoginAuth;
  /** The first step: the layout's sign-in form. */
  children: ReactNode;
}

/** Shared by all login layouts: the later steps, the pop-ups and the layout around them. */
export function LoginFrame({ auth, children }: Props) {
  // A user who was signed out has no screen below this one that the back button could lead to.
  useStepBack(false, auth.handleBackClick);
  return (
    <EntryFrame {...useHeading(auth)} onBack={auth.handleBackClick}>
      <LoginStep auth={auth}>{children}</LoginStep>
      <LoginAlerts auth={auth} />
    </EntryFrame>
  );
}

function LoginStep({ auth, children }: Props) {
  const { state, update, emailCheck, userId } = auth;
  const { Translate } = useTranslate();
  const { Registration_EmailVerificationStep: isEmailFlowVisible } = useFeatureFlagHook();
  const lockOutProps = {
    showLockedErrorModalView: state.showLockedErrorModal,
    setRedirectedScreen: () =>
      update({
        showLockedErrorModal: false,
        verifyMobileRequestCodeVisible: false,
        verifyRequestCodeVisible: false,
      }),
  };

  switch (state.loginStep) {
    case LoginSteps.EmailVerificationStep:
      return (
        <EmailVerify
          onEmailVerification={auth.onEmailResendOTP}
          code={{
            ...lockOutProps,
            check: emailCheck,
            description: describeEmailCode(Translate, state.userEmail),
            startVerificationFlow: state.verifyRequestCodeVisible,
            onCloseModal: () => update({ verifyRequestCodeVisible: false }),
            onVerified: auth.onEmailVerified,
          }}
        />
      );
    case LoginSteps.TermsConditionsVerificationStep:
      return <TermsConditions onAccepted={auth.onTermsAccepted} />;
    case LoginSteps.CreatePasswordStep:
      return (
        <CreatePassword
          userId={userId}
          nextBtnText={Translate.Create_new_password_btn_label}
          onCreatePassword={auth.handleCreatePassword}
        />
      );
    default:
      return (
        <>
          {children}
          <PhoneNumberUpdate
            {...lockOutProps}
            phoneNumber={state.phoneNumber}
            isMigrationFlow={state.isMigrationFlow}
            startVerificationFlow={state.verifyMobileRequestCodeVisible}
            onCloseModal={() => update({ verifyMobileRequestCodeVisible: false })}
            onVerified={auth.onPhoneVerified}
            isEmailFlowVisible={isEmailFlowVisible}
            onPressEmailVerify={auth.onPressEmailVerify}
          />
        </>
      );
  }
}

/** A longer greeting is left out. */
const maxHeadingLength = 30;

interface Heading {
  title?: string;
  titleTestID?: string;
  subTitle?: string;
}

function useHeading({ state }: LoginAuth): Heading {
  const { Translate } = useTranslate();
  const greeting = Translate.Authentication_top_bar_login_title;
  const invitation = Translate.Authentication_top_bar_subText;
  const headings = {
    [LoginSteps.EmailVerificationStep]: {
      title: Translate.EmailVerify_header,
      titleTestID: 'tx_title_Mobile_Verify',
    },
    [LoginSteps.TermsConditionsVerificationStep]: {
      title: Translate.Authentication_terms_and_condition_title,
    },
    [LoginSteps.CreatePasswordStep]: {
      title: Translate.Authentication_enter_new_password,
      subTitle: state.isMigrationFlow
        ? Translate.migration_update_create_password_info
        : Translate.MyProfileView_phone_number_update_create_password_info,
    },
  };
  if (state.loginStep in headings) return headings[state.loginStep as keyof typeof headings];
  return greeting.length > maxHeadingLength
    ? { subTitle: invitation }
    : { title: greeting, subTitle: invitation };
}
