import { CacheService, CONSTANTS } from '#/api/cache-service';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { ActionParameters, ApiAction } from '#/hooks/api/use-redux-api';
import { isSignedIn } from '#/hooks/app/signed-in';
import { useAppSelector } from '#/state/hooks';
import { selectCustomer } from '#/state/selectors';
import { getJiraStatusAction, updateJiraStatusAction } from '#/state/user/enrolment';
import {
  type AccountChanges,
  changePasswordAction,
  newPhoneNumberVerifyAction,
  phoneNumberUpdateAction,
  sendUserFeedbackAction,
  UpdateAlternateNumberAction,
  updateNotificationSettingAction,
  updateOnlyAccountAction,
  updateTermsConditionAction,
} from '#/state/user/profile';
import {
  handleResendOtpAction,
  registerUserDetails,
  verifyMobileProfileAction,
} from '#/state/user/verification';
import type { Exact } from '#/types/closed';
import { fetchAndSetJiraStatus, type LoadOptions, loadAccount, updateAccount } from './account';
import { type SessionApi, useSessionApi } from './session-api';
import { GetUser } from './user-record';

/** Returns a function that runs an account action and returns its response. */
function pass<Request extends object, Result>(
  { dispatchApi }: SessionApi,
  action: ApiAction<Request, Result>,
) {
  return <Given>(...parameters: ActionParameters<Request, Given>): Result =>
    dispatchApi<Request, Result, Given>(action, ...parameters);
}

/** Returns the signed-in user, and the functions that change their account. */
export function useUser() {
  const api = useSessionApi();
  const { isJiraStatusAPICall } = useLocalFeatureFlag();
  const customer = useAppSelector(selectCustomer);
  const userMobile = useAppSelector((state) => state.user.userMobile);
  const loginStatus = useAppSelector(isSignedIn);

  const handleTermsAndConditionUpdate = async (changes: AccountChanges): Promise<boolean> => {
    const account = await api.dispatchApi(updateTermsConditionAction, changes);
    if (!account) return false;
    if (isJiraStatusAPICall && CacheService.getCache(CONSTANTS.isJiraFailed) === true) {
      await fetchAndSetJiraStatus(api, account.customers?.contact);
    }
    return true;
  };

  return {
    loginStatus,
    userMobile,
    getUserDetail: () => GetUser(customer),
    handleGetUserDetail: (options: LoadOptions) => loadAccount(api, options),
    handleUpdateUserDetail: <Given>(changes: Exact<AccountChanges, Given>) =>
      updateAccount(api, changes),
    handleTermsAndConditionUpdate,
    handleGetJiraStatus: pass(api, getJiraStatusAction),
    handleUpdateJiraStatus: pass(api, updateJiraStatusAction),
    handleUpdateOnBoardingStatus: pass(api, updateOnlyAccountAction),
    handleSetAlternateNumber: pass(api, UpdateAlternateNumberAction),
    updateNotificationSetting: pass(api, updateNotificationSettingAction),
    handleChangePassword: pass(api, changePasswordAction),
    handleValidateUserProfile: pass(api, verifyMobileProfileAction),
    handleResendEmailOtp: pass(api, handleResendOtpAction),
    handleSaveUserDetails: pass(api, registerUserDetails),
    handleNewPhoneNumberVerify: pass(api, newPhoneNumberVerifyAction),
    handlePhoneNumberUpdate: pass(api, phoneNumberUpdateAction),
    handleUserFeedbackUpdate: pass(api, sendUserFeedbackAction),
  };
}
