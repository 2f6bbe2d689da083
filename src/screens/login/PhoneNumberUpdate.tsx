import { describePhoneCode } from '#/components/sign-in/codes/code-texts';
import type { CodeStep } from '#/components/sign-in/codes/MobileVerify';
import { OTPVerifyModal } from '#/components/sign-in/codes/OTPVerifyModal';
import { OTPFlowType, OtpTypes, RegistrationTypes, responseStatus } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { sendVerificationCode } from '#/hooks/login/send-verification-code';
import type { CodeCheck } from '#/hooks/login/use-otp-verify-modal';
import { useTranslate } from '#/i18n/use-translate';
import { verifyMobileProfileAction, verifyRegisterCodeAction } from '#/state/user/verification';

const { INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110: locked, LOCKED_OTP_VERIFICATION } = responseStatus;

interface Props extends Omit<CodeStep, 'check' | 'description'> {
  phoneNumber: string;
  /** True if the account is being migrated; false if it gets another number. */
  isMigrationFlow: boolean;
}

/** Verifies the phone number of a user who signs in while their account is changing. */
export function PhoneNumberUpdate({ phoneNumber, isMigrationFlow, ...step }: Props) {
  const { Translate } = useTranslate();
  const { dispatchApi } = useReduxApi();
  const { Config_MobileSuffix = '' } = useFeatureFlagHook();

  const userId = phoneNumber + Config_MobileSuffix;
  const user = { userId, userIdType: OtpTypes.PHONE };
  const proof = { userId, otpFlowType: OTPFlowType.PasswordReset };
  const update = { registrationType: RegistrationTypes.UPDATE };
  const check: CodeCheck = {
    userId,
    async send() {
      if (isMigrationFlow) return dispatchApi(sendVerificationCode, user);
      const { success, errorCode } = await dispatchApi(verifyMobileProfileAction, {
        ...user,
        ...update,
      });
      return errorCode === locked ? LOCKED_OTP_VERIFICATION : success;
    },
    verify: (code) =>
      dispatchApi(verifyRegisterCodeAction, {
        ...proof,
        ...(!isMigrationFlow && update),
        code,
      }),
  };

  return (
    <OTPVerifyModal
      {...step}
      check={check}
      headerLabel={Translate.Authentication_Verify_phone_number_heading}
      description={describePhoneCode(Translate, phoneNumber)}
      testID="modal_otp_number_verify"
    />
  );
}
