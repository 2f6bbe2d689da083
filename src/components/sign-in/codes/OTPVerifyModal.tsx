import { useState } from 'react';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useSubmission } from '#/hooks/forms/use-submission';
import {
  type CodeCheck,
  type CodeTrigger,
  useOTPVerifyModal,
} from '#/hooks/login/use-otp-verify-modal';
import { useTranslate } from '#/i18n/use-translate';
import { AlertPopup } from '../AlertPopup';
import { CodeEntry, type CodeEntryProps } from './CodeEntry';
import { type LockOutLook, LockOutPopup } from './LockOutPopup';

type CodeEntryLook = Pick<
  CodeEntryProps,
  'headerLabel' | 'description' | 'subTitle' | 'submitBtnTitle' | 'testID' | 'submitTestID'
>;

export interface OTPVerifyModalProps extends CodeEntryLook {
  /** The requests for the code, and the user whom it belongs to. */
  check: CodeCheck;
  /** The caller has had a code sent. */
  startVerificationFlow: boolean;
  /** Hides the pop-up, because the user has closed it or the code was correct. */
  onCloseModal: () => void;
  onVerified: () => void;
  /** True if the server has responded to the caller's own request for a code with a lock-out. */
  showLockedErrorModalView?: boolean;
  /**
   * Called when the user has closed the message about the lock-out. The caller must reset both of
   * its flags.
   */
  setRedirectedScreen: () => void;
  lockOut?: LockOutLook;
  triggerFrom?: CodeTrigger;
  isEmailFlowVisible?: boolean;
  onPressEmailVerify?: () => void;
}

/** Verifies a phone number or an e-mail address with a one-time code. */
export function OTPVerifyModal({
  startVerificationFlow,
  showLockedErrorModalView = false,
  ...props
}: OTPVerifyModalProps) {
  if (showLockedErrorModalView) {
    const { check, lockOut, setRedirectedScreen } = props;
    return <LockOutPopup {...lockOut} userId={check.userId} onClose={setRedirectedScreen} />;
  }
  return startVerificationFlow && <VerificationFlow {...props} />;
}

function VerificationFlow({
  check,
  triggerFrom,
  onCloseModal,
  onVerified,
  setRedirectedScreen,
  lockOut,
  isEmailFlowVisible = false,
  onPressEmailVerify,
  ...look
}: Omit<OTPVerifyModalProps, 'startVerificationFlow' | 'showLockedErrorModalView'>) {
  const { Translate, translateTo } = useTranslate();
  const { view, showCodeEntry, onSendVerification, onCodeVerification } = useOTPVerifyModal(
    check,
    triggerFrom,
  );

  const [isResendFailed, setResendFailed] = useState(false);
  const { submit: sendAgain } = useSubmission(async () => {
    const wasSent = await onSendVerification();
    setResendFailed(!wasSent);
    if (wasSent) showCodeEntry();
  });

  const submit = async (code: string): Promise<FormEnd> => {
    const { isAccepted, rejection } = await onCodeVerification(code);
    if (isAccepted) {
      onCloseModal();
      onVerified();
    }
    return (
      rejection && (rejection === 'noResponse' ? rejection : { refusal: Translate[rejection] })
    );
  };

  if (view === 'none') return null;
  if (view === 'locked')
    return <LockOutPopup {...lockOut} userId={check.userId} onClose={setRedirectedScreen} />;
  if (view === 'expired') {
    return (
      <AlertPopup
        visible
        iconName="time-outline"
        title={translateTo('error.error_title_109')}
        text={translateTo(
          isResendFailed ? 'authenticate.something_went_wrong' : 'error.error_description_109',
        )}
        buttonTitle={Translate.Authentication_resend_code_label}
        onPress={sendAgain}
        onClose={onCloseModal}
      />
    );
  }
  return (
    <CodeEntry
      {...look}
      onSubmit={submit}
      onResend={onSendVerification}
      onPressEmailVerify={isEmailFlowVisible ? onPressEmailVerify : undefined}
      onClose={onCloseModal}
    />
  );
}
