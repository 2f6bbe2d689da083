import { useState } from 'react';
import { InstrumentationValues, OTPFlowType, responseStatus } from '#/constants';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { useCodeChecks } from '#/hooks/login/code-checks';
import { reportRegistration } from '#/hooks/session/monitors';
import { useTranslate } from '#/i18n/use-translate';

/** Verifies the account's owner with a code by e-mail, if no text message reaches them. */
export function useEmailVerification(mobile: string) {
  const { createEmailCheck } = useCodeChecks();
  const { Translate } = useTranslate();
  const [email, setEmail] = useState('');
  const [popUp, setPopUp] = useState<'code' | 'locked'>();
  const user = { mobile, otpFlowType: OTPFlowType.Redemption };
  return {
    email,
    popUp,
    closePopUp: () => setPopUp(undefined),
    emailCheck: createEmailCheck({ ...user, email }),
    async onEmailResendOTP({ email: address }: { email: string }): Promise<FormEnd> {
      reportRegistration({ RegisteredEmail: address });
      const response = await createEmailCheck({ ...user, email: address }).send();
      const isSent = response === true;
      const isLocked = response === responseStatus.LOCKED_OTP_VERIFICATION;
      const { Success, UnableToSendCodeOnEmail } = InstrumentationValues;
      if (!isLocked)
        reportRegistration({ ValidateEmail: isSent ? Success : UnableToSendCodeOnEmail });
      setEmail(address);
      setPopUp(isSent ? 'code' : isLocked ? 'locked' : undefined);
      if (isSent || isLocked) return undefined;
      if (response === undefined) return 'noResponse';
      return { refusal: Translate.Authentication_account_email_only };
    },
  };
}
