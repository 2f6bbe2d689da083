import { type OTPFlowType, OtpTypes, userIdType } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { handleResendOtpAction, verifyRegisterCodeAction } from '#/state/user/verification';
import { sendVerificationCode } from './send-verification-code';
import type { CodeCheck } from './use-otp-verify-modal';

interface CheckedUser {
  /** The user's number as the account has it, without the suffix of a user id. */
  mobile: string;
  /** Another phone number of the user, to which the code is sent. */
  alternateMobile?: string;
  /** Purpose of the code; undefined for a changed e-mail address. */
  otpFlowType?: (typeof OTPFlowType)[keyof typeof OTPFlowType];
}

/** The recipient of a code for an existing user. */
interface CodeTarget extends Pick<CheckedUser, 'otpFlowType'> {
  userId: string;
  /** One of `OtpTypes`, and the number or address itself. */
  otpType: string;
  otpId: string;
  registrationType?: string;
}

/** The standard checks with a one-time code: of a phone number, or of an e-mail address instead. */
export function useCodeChecks() {
  const { dispatchApi } = useReduxApi();
  const { Config_MobileSuffix = '' } = useFeatureFlagHook();

  const createPhoneCheck = ({ mobile, alternateMobile, otpFlowType }: CheckedUser): CodeCheck => {
    const userId = mobile + Config_MobileSuffix;
    const request = { userId, userIdType: userIdType.Phone, alternativePhone: alternateMobile };
    return {
      userId,
      mobile,
      send: () => dispatchApi(sendVerificationCode, request),
      verify: (code) => dispatchApi(verifyRegisterCodeAction, { userId, code, otpFlowType }),
    };
  };

  const createTargetCheck = ({ otpFlowType, ...request }: CodeTarget) => {
    const { registrationType, userId } = request;
    return {
      userId,
      send: () => dispatchApi(handleResendOtpAction, request),
      verify: (code: string) =>
        dispatchApi(verifyRegisterCodeAction, { userId, code, otpFlowType, registrationType }),
    } satisfies CodeCheck;
  };

  const createEmailCheck = ({
    email,
    mobile,
    otpFlowType,
  }: CheckedUser & { email: string }): CodeCheck =>
    createTargetCheck({
      userId: mobile + Config_MobileSuffix,
      otpType: OtpTypes.EMAIL,
      otpId: email,
      otpFlowType,
    });

  return { createPhoneCheck, createEmailCheck, createTargetCheck };
}
