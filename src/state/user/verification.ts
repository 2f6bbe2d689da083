import type { ApiConfig } from '#/api/api-config';
import {
  AuthAPI,
  type CodeCheck,
  type CodeRequest,
  type FoundStore,
  type NewPassword,
  type NewUser,
  type ProfileCheck,
  type RecoveryCode,
  type RegistrationData,
  type UserIdStatus,
  type UserName,
} from '#/api/endpoints/auth';
import { asList, requestOrUndefined } from '#/api/request-safely';
import type { SuccessResponse } from '#/api/response';
import { responseStatus } from '#/constants';
import { withLoader } from '../global/with-loader';
import { baseMessages } from '../overlay/error-texts';
import type { AppThunk } from '../thunk';
import { getStoreDataSuccess, validateUserProfileSuccess } from './actions';
import { type FormResponse, submitForm } from './form-calls';
import { submitNewCredentials } from './new-credentials';
import { endRecovery, getPasswordRecovery, keepForRecovery } from './recovery';
import { forgetPassword } from './remembered';

/**
 * Result for the code screen: true, one of the errors that it has texts for, or false for any other
 * error. Undefined when the response says nothing about the input.
 */
export type CodeResult = boolean | string | undefined;

const { LOCKED_OTP_VERIFICATION, OTP_EXPIRED, WRONG_OTP } = responseStatus;
const invalidToken = responseStatus.INVALID_TOKEN_IN_FORGOT_PASS_123;

/** The results by error code. A code with undefined says nothing about the input. */
type CodeResults = Readonly<Record<string, string | undefined>>;

const requestResults: CodeResults = {
  [responseStatus.INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110]: LOCKED_OTP_VERIFICATION,
  [responseStatus.INCORRECT_OTP_VERIFICATION_CODE_105]: WRONG_OTP,
  [responseStatus.INCORRECT_EMAIL_VERIFICATION_CODE_106]: WRONG_OTP,
  [responseStatus.ERROR_IN_RECEIVE_OTP_BY_SMS_107]: undefined,
  [responseStatus.ERROR_IN_RECEIVE_OTP_BY_EMAIL_108]: undefined,
  [responseStatus.OTP_NOT_SEND_THROUGH_EMAIL_111]: undefined,
};
const checkResults: CodeResults = {
  ...requestResults,
  [responseStatus.BACKEND_OTP_EXPIRED_109]: OTP_EXPIRED,
  [invalidToken]: invalidToken,
};
const recoveryResults: CodeResults = {
  ...checkResults,
  [responseStatus.INVALID_RECOVERY_TOKEN_IN_FORGOT_PASS_131]: invalidToken,
};

function toCodeResult(
  results: CodeResults,
  { errorCode, outcome }: FormResponse<unknown>,
): string | false | undefined {
  if (outcome !== 'rejected') return undefined;
  return errorCode in results ? results[errorCode] : false;
}

export interface FormOutcome {
  success: boolean;
  msg: string;
  /** Error code; also empty without a usable response, when nothing is known about the input. */
  errorCode: string;
}

export function toFormOutcome(
  { outcome, errorCode, msg }: FormResponse<unknown>,
  failureMessage: string,
): FormOutcome {
  if (outcome === 'accepted') return { success: true, msg: 'Success', errorCode };
  return { success: false, msg: outcome === 'rejected' ? msg : failureMessage, errorCode };
}

/** Requests the code for resetting a forgotten password. */
export const validateProfileAction = (request: UserName, config: ApiConfig) =>
  withLoader(async (): Promise<CodeResult> => {
    const response = await submitForm(
      AuthAPI.passwordRecovery(request, config),
      ({ status }) => status === 'RECOVERY',
    );
    if (response.outcome !== 'accepted') return toCodeResult(requestResults, response);
    const { recoveryToken } = response.data;
    keepForRecovery({ recoveryToken, isTokenUsed: false, acceptedCode: undefined });
    return true;
  });

export const verifyCodeAction = (request: RecoveryCode, config: ApiConfig) =>
  withLoader(async (): Promise<CodeResult> => {
    // The user has gone back from the next step.
    if (request.code === getPasswordRecovery().acceptedCode) return true;
    const response = await submitForm(
      AuthAPI.verifyRecovery(request, config),
      ({ status }) => status === 'PASSWORD_RESET',
    );
    if (response.outcome !== 'accepted') {
      const result = toCodeResult(recoveryResults, response);
      if (result === invalidToken) keepForRecovery({ isTokenUsed: true });
      return result;
    }
    const { stateToken } = response.data;
    keepForRecovery({ stateToken, isTokenUsed: true, acceptedCode: request.code });
    return true;
  });

export const validateResetPaswordAction = (request: NewPassword, config: ApiConfig) =>
  withLoader(async (dispatch) => {
    const { username: userId = '' } = getPasswordRecovery();
    const { outcome, errorCode } = await dispatch(
      submitNewCredentials({
        userId,
        password: request.newPassword,
        send: () => AuthAPI.resetPassword(request, config),
        isAccepted: ({ status }) => status === 'SUCCESS',
      }),
    );
    const success = outcome === 'accepted';
    if (success) {
      endRecovery();
      await forgetPassword();
    }
    // Too much time has passed since the code, which would only lead here again.
    if (recoveryResults[errorCode] === invalidToken) keepForRecovery({ acceptedCode: undefined });
    return { success, errorCode };
  });

type UserIdResponse = Pick<SuccessResponse<UserIdStatus>, 'data'> & { status?: number };

/** Loads data about a user who can't sign in; `undefined` without a response. */
export const verifyUserProfileId =
  (
    { userId }: { userId: string },
    config: ApiConfig,
  ): AppThunk<Promise<UserIdResponse | false | undefined>> =>
  async () => {
    const response = await AuthAPI.verifyUserId(userId, config).catch(() => null);
    if (!response) return;
    const { status, data } = response;
    const isKnown = status === responseStatus.OK || status === responseStatus.BAD_REQUEST;
    return isKnown && Boolean(data) && { status, data: data ?? {} };
  };

/** Loads the stores for a registration; `undefined` without a response. */
export const getStoreDetailAction =
  (
    query: Parameters<typeof AuthAPI.getStoreData>[0],
    config: ApiConfig,
  ): AppThunk<Promise<FoundStore[] | undefined>> =>
  async (dispatch) => {
    const stores = await requestOrUndefined(
      () => AuthAPI.getStoreData(query, config),
      ({ data }) => asList(data),
    );
    if (stores) dispatch(getStoreDataSuccess(stores));
    return stores;
  };

/** Sends the first step of a registration, which identifies the store. */
export const verifyUserProfileAction = (identification: RegistrationData, config: ApiConfig) =>
  withLoader(async (dispatch) => {
    const { data, errorCode, outcome } = await submitForm(
      AuthAPI.validateProfile({ ...identification }, config),
    );
    if (outcome !== 'accepted') return { status: false, errorCode };
    const { USER_ALREADY_EXISTS } = responseStatus;
    if (data.status === USER_ALREADY_EXISTS) return { status: USER_ALREADY_EXISTS, errorCode: '' };
    dispatch(validateUserProfileSuccess(identification));
    return { status: true, errorCode: '' };
  });

/** Sends a code to a user who registers or changes their number. */
export const verifyMobileProfileAction = (
  profile: ProfileCheck,
  config: ApiConfig,
  isLoaderShown = true,
): AppThunk<Promise<FormOutcome>> =>
  withLoader(async () => {
    const response = await submitForm(AuthAPI.validateUserProfile({ ...profile }, config));
    return toFormOutcome(response, baseMessages.networkError);
  }, isLoaderShown);

export const verifyRegisterCodeAction = (check: CodeCheck, config: ApiConfig) =>
  withLoader(async (): Promise<CodeResult> => {
    const response = await submitForm(AuthAPI.verifyRegisterCode(check, config));
    if (response.outcome === 'accepted') return true;
    // Some of these error responses have no code.
    return response.data.locked ? LOCKED_OTP_VERIFICATION : toCodeResult(checkResults, response);
  });

/**
 * Returns true when a code was sent, or why none can be sent; `undefined` without a usable
 * response.
 */
export function toSendingResult({ errorCode, outcome }: FormResponse<unknown>) {
  if (outcome === 'accepted') return true;
  const isLocked = errorCode === responseStatus.INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;
  if (isLocked) return LOCKED_OTP_VERIFICATION;
  return outcome === 'rejected' ? false : undefined;
}

export const handleResendOtpAction = (request: CodeRequest, config: ApiConfig) =>
  withLoader(async () => toSendingResult(await submitForm(AuthAPI.resendOTP(request, config))));

export const registerUserDetails = (user: NewUser, config: ApiConfig) =>
  withLoader(async () => {
    const response = await submitForm(AuthAPI.registerUserDetails(user, config));
    return toFormOutcome(response, baseMessages.invalidRequestDetails);
  });

/**
 * Loads the store with this number. If that fails, returns the error code, which is empty without a
 * response.
 */
export const verifyStoreAction = ({ storeId }: { storeId: string }, config: ApiConfig) =>
  withLoader(async () => {
    const { outcome, data, errorCode } = await submitForm(AuthAPI.verifyStore(storeId, config));
    const store = outcome === 'accepted' ? data.data : undefined;
    return { success: store !== undefined, data: store, errorCode };
  });

export const verifyMigrationStatus =
  (
    request: { userIdType: string; userId: string },
    config: ApiConfig,
  ): AppThunk<Promise<{ migrationStatus?: string; errorCode?: string | number }>> =>
  async () =>
    (await submitForm(AuthAPI.verifyMigrationStatus(request, config))).data;
