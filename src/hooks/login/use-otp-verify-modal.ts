import { useState } from 'react';
import {
  InstrumentationKeys,
  InstrumentationValues,
  OtpVerificationFromTypes,
  responseStatus,
} from '#/constants';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { invokeAsync } from '#/utils/deferred';
import { removeLocalData } from './lock-out';

/** One check of a phone number or an e-mail address: the requests behind it, and whose it is. */
export interface CodeCheck {
  /** Full user id, with what stands after its "@". A lock-out belongs to this user. */
  userId: string;
  /** Phone number of the user, without the suffix of a user id. */
  mobile?: string;
  /** Sends another code. */
  send(): Promise<unknown>;
  /**
   * Checks a code. Answers true or one of the words of `responseStatus` for codes; all else says
   * nothing of the code.
   */
  verify(code: string): Promise<unknown>;
}

export type CodeTrigger = (typeof OtpVerificationFromTypes)[keyof typeof OtpVerificationFromTypes];

/** What the monitor is told of a registration's code, by where it is checked. */
const monitored = {
  [OtpVerificationFromTypes.RegistrationVerifyMobile]: {
    checked: [InstrumentationKeys.ValidateMobileOTP, 'validateMobileOTP'],
    sent: [InstrumentationKeys.ResendMobileOTP, 'resendMobileOTP'],
  },
  [OtpVerificationFromTypes.RegistrationVerifyEmail]: {
    checked: [InstrumentationKeys.ValidateEmailOTP, 'validateEmailOTP'],
    sent: [InstrumentationKeys.ResendEmailOTP, 'resendEmailOTP'],
  },
} as const;

const { LOCKED_OTP_VERIFICATION, OTP_EXPIRED, WRONG_OTP, INVALID_TOKEN_IN_FORGOT_PASS_123 } =
  responseStatus;

interface Outcome {
  record?: string;
  /** The text that says what is wrong with the code. */
  rejection?: 'Authentication_wrong_code' | 'Error_title_123' | 'noResponse';
  /** What takes the place of the code entry. */
  view?: 'locked' | 'expired';
}

const outcomes = new Map<unknown, Outcome>([
  [true, { record: InstrumentationValues.Success }],
  [
    WRONG_OTP,
    {
      record: InstrumentationValues.VerificationCodeNotCorrect,
      rejection: 'Authentication_wrong_code',
    },
  ],
  [INVALID_TOKEN_IN_FORGOT_PASS_123, { rejection: 'Error_title_123' }],
  [LOCKED_OTP_VERIFICATION, { record: InstrumentationValues.Locked, view: 'locked' }],
  [OTP_EXPIRED, { record: InstrumentationValues.OTPExpiredFromBackend, view: 'expired' }],
]);

const unanswered: Outcome = { rejection: 'noResponse' };

/** Milliseconds to wait with the pop-up until the code entry has gone. */
const expiredDelayMs = 500;

/** Has a code sent and checked, and knows what the user is to see of the response. */
export function useOTPVerifyModal(check: CodeCheck, triggerFrom?: CodeTrigger) {
  const [view, setView] = useState<'code' | 'none' | 'locked' | 'expired'>('code');

  const record = (kind: 'checked' | 'sent', value: string) => {
    if (!triggerFrom) return;
    const [key, variable] = monitored[triggerFrom][kind];
    setUserData(key, value);
    setUserVarsFS({ [variable]: value });
  };

  /** Has another code sent. Tells whether it is on its way. */
  const onSendVerification = async () => {
    const answer = await check.send();
    record('sent', InstrumentationValues.Success);
    if (answer === LOCKED_OTP_VERIFICATION) setView('locked');
    return answer === true;
  };

  const onCodeVerification = async (code: string) => {
    setUserData(InstrumentationKeys.UserId, check.mobile);
    setUserVarsFS({ userId: check.mobile });
    const answer = await check.verify(code);
    const outcome = outcomes.get(answer) ?? unanswered;
    if (outcome.record) record('checked', outcome.record);
    // A lock-out goes on after an expired code.
    if (!outcome.view) removeLocalData(check.userId);
    if (outcome.view === 'locked') setView('locked');
    if (outcome.view === 'expired') {
      setView('none');
      invokeAsync(() => setView('expired'), expiredDelayMs);
    }
    return { isAccepted: answer === true, rejection: outcome.rejection };
  };

  return { view, showCodeEntry: () => setView('code'), onSendVerification, onCodeVerification };
}
