import type { ApiConfig } from '#/api/api-config';
import type { ProfileCheck } from '#/api/endpoints/auth';
import { environment } from '#/api/environment';
import { InstrumentationKeys, OtpTypes, RegistrationTypes, responseStatus } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { getOtherForm } from '#/hooks/forms/phone-numbers';
import { useTranslate } from '#/i18n/use-translate';
import { verifyMobileProfileAction, verifyUserProfileId } from '#/state/user/verification';
import { getAPIErrorMessages } from '#/utils/api-responses';
import type { LoginStates } from './login-state';

const {
  CUSTOMER_NOT_EXIST_113,
  INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110,
  OKTA_DEPROVISIONED_STATUS,
  USER_INACTIVE,
} = responseStatus;

function reportRejection(reason: string): void {
  setUserData(InstrumentationKeys.LoginMessageText, reason);
  setUserVarsFS({ loginMessageText: reason });
}

interface Options {
  states: LoginStates;
  /** Called if there was no usable response. */
  handleNoResponse: () => void;
}

/** Finds out why the identity provider rejects a user. */
export function useUserVerification({ states, handleNoResponse }: Options) {
  const { update, countFailure, showLoader, hideLoader } = states;
  const { dispatchApi } = useReduxApi();
  const { Translate, translateTo } = useTranslate();
  const { Config_MobileSuffix = '' } = useFeatureFlagHook();

  const showFailure = (errorTitle: string, errorDescription: string) => {
    countFailure();
    update({ alert: 'loginFailed', errorTitle, errorDescription });
  };
  const handleLoginFailed = () =>
    showFailure(
      Translate.Authentication_registration_check_verification_label,
      Translate.Authentication_registration_try_again,
    );

  const handleCustomerNotExist = async (code: string) => {
    reportRejection(code);
    const { errorTitle, errorDescription } = await getAPIErrorMessages(code);
    showFailure(translateTo(errorTitle), translateTo(errorDescription));
  };

  /** Changes the account's phone number, which requires a code and a new password. */
  const handleUpdateMobile = async (phone: string) => {
    const { success, errorCode } = await dispatchApi(
      (request: ProfileCheck, config: ApiConfig) =>
        // The screen shows its own loader.
        verifyMobileProfileAction(request, config, false),
      {
        userIdType: OtpTypes.PHONE,
        userId: phone + Config_MobileSuffix,
        registrationType: RegistrationTypes.UPDATE,
      },
    );
    const isLocked = errorCode === INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;
    update({
      phoneNumber: phone,
      isMigrationFlow: false,
      verifyMobileRequestCodeVisible: success,
      showLockedErrorModal: isLocked,
    });
    if (success || isLocked) return;
    if (errorCode) handleLoginFailed();
    else handleNoResponse();
  };

  const findReason = async (email: string, typedPhone: string) => {
    let phone = typedPhone;
    const verify = () =>
      dispatchApi(verifyUserProfileId, { userId: email || phone + Config_MobileSuffix });
    let response = await verify();
    const otherForm = email ? undefined : getOtherForm(phone, environment.API_SITE_ID);
    if (otherForm && response && response.data.errorCode === CUSTOMER_NOT_EXIST_113) {
      phone = otherForm;
      response = await verify();
    }
    if (!response) return handleNoResponse();
    const { status, errorCode, numberUpdateInProgress, oktaStatus } = response.data;
    const isInactive = status === USER_INACTIVE;
    if (isInactive && !numberUpdateInProgress) {
      reportRejection(USER_INACTIVE);
      return handleLoginFailed();
    }
    if (errorCode === CUSTOMER_NOT_EXIST_113) return handleCustomerNotExist(errorCode);
    const isChanging = isInactive && oktaStatus === OKTA_DEPROVISIONED_STATUS;
    return isChanging ? handleUpdateMobile(phone) : handleLoginFailed();
  };

  return {
    async handleUserVerification({ email, phone }: { email: string; phone: string }) {
      showLoader();
      await findReason(email, phone).finally(hideLoader);
    },
  };
}
