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

/** A check of a phone number or an e-mail address: its requests, and the user it belongs to. */
export interface CodeCheck {
  /** Full user id, including the part after the "@". A lock-out belongs to this user. */
  userId: string;
  /** Phone number that is verified, for monitoring; undefined if the requests only name the user. */
  mobile?: string;
  /** Sends another code. */
  send(): Promise<unknown>;
  /**
   * Checks a code. Resolves to true, or to one of the values of `responseStatus` for codes; any
   * other result doesn't mean that the code is wrong.
   */
  verify(code: string): Promise<unknown>;
}

export type CodeTrigger = (typeof OtpVerificationFromTypes)[keyof typeof OtpVerificationFromTypes];

/**
 * The keys under which monitoring records the code of a registration, by the screen that checks it.
 */
const monitoringKeys = {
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
  /** Text key of the error. */
  rejection?: 'Authentication_wrong_code' | 'Error_title_123' | 'noResponse';
  /** Replaces the code entry. */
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

const noResponseOutcome: Outcome = { rejection: 'noResponse' };

/** Milliseconds to wait before the pop-up opens, until the code entry is closed. */
const expiredDelayMs = 500;

/** Sends and checks a code, and decides what the user sees after the response. */
export function useOTPVerifyModal(check: CodeCheck, triggerFrom?: CodeTrigger) {
  const [view, setView] = useState<'code' | 'none' | 'locked' | 'expired'>('code');

  const record = (kind: 'checked' | 'sent', value: string) => {
    if (!triggerFrom) return;
    const [key, variable] = monitoringKeys[triggerFrom][kind];
    setUserData(key, value);
    setUserVarsFS({ [variable]: value });
  };

  /** Sends another code. Returns whether that has succeeded. */
  const onSendVerification = async () => {
    const response = await check.send();
    // Whatever the response is: monitoring only counts the requests.
    record('sent', InstrumentationValues.Success);
    if (response === LOCKED_OTP_VERIFICATION) setView('locked');
    return response === true;
  };

  const onCodeVerification = async (code: string) => {
    setUserData(InstrumentationKeys.UserId, check.mobile);
    setUserVarsFS({ userId: check.mobile });
    const response = await check.verify(code);
    const outcome = outcomes.get(response) ?? noResponseOutcome;
    if (outcome.record) record('checked', outcome.record);
    // A user who may try another code isn't locked out. An expired code doesn't tell.
    if (!outcome.view) removeLocalData(check.userId);
    if (outcome.view === 'locked') setView('locked');
    if (outcome.view === 'expired') {
      setView('none');
      invokeAsync(() => setView('expired'), expiredDelayMs);
    }
    return { isAccepted: response === true, rejection: outcome.rejection };
  };

  return { view, showCodeEntry: () => setView('code'), onSendVerification, onCodeVerification };
}
