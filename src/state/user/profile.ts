import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { AccountAPI, type SurveyQuestion } from '#/api/endpoints/account';
import { AuthAPI, type FormResult } from '#/api/endpoints/auth';
import { asList, requestOrUndefined, trySend } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { responseStatus } from '#/constants';
import { isCurrentStore } from '../current-store';
import { apiLoadingStart } from '../global/actions';
import { withLoader } from '../global/with-loader';
import { showOverlayAction } from '../overlay/actions';
import { baseMessages } from '../overlay/error-texts';
import { storeImgDeleteSuccess } from '../store/actions';
import { noteCurrentStore } from '../store/noted-store';
import { fetchStoreSuccess, type StoreOptions, type StoreRequest } from '../store/preparing';
import type { AppThunk } from '../thunk';
import { type AccountRequest, getAccountAction } from './account';
import {
  storeImageUploadSuccess,
  updateAccountSuccess,
  updateAlternateNumberSuccess,
  updateNotificationSettingSuccess,
  updateTermsAndConditionError,
  updateTermsAndConditionSuccess,
  userImageDeleteSuccess,
  userImageUploadSuccess,
} from './actions';
import { submitForm } from './form-calls';
import { renewRemembered } from './remembered';
import { noteSession } from './session';
import type { AcceptedDocument, AccountRecord, Consent, CustomAddress } from './types';
import { describeOutcome, describeSending } from './verification';

/** Changes of an account. All are sent, those that only the app needs included. */
export interface AccountChanges extends StoreRequest {
  firstName?: string;
  lastName?: string;
  secondLastName?: string;
  email?: string;
  alternateMobile?: string | null;
  showOnBoardingScreen?: boolean;
  isNotificationReminderSent?: boolean;
  /** False once the app has taken in the stores' new rights. */
  IsStorePermissionUpdated?: boolean;
  termsAccepted?: AcceptedDocument[];
  consent?: Consent;
  notificationSettings?: { PushNotification?: string[]; SMS?: string[]; Email?: string[] };
  /** The custom address; null empties a field. */
  customAddress?: { [Field in keyof CustomAddress]?: CustomAddress[Field] | null };
  updateCurrentStore?: boolean;
  hideLoading?: boolean;
}

const ended = new Error('The user has signed out');

/** The account as it is after the changes. Fails when the server has not taken them. */
async function changeAccount(changes: AccountChanges, config: ApiConfig): Promise<AccountRecord> {
  const isSameSession = noteSession();
  const answer = await AccountAPI.updateAccount(changes, { ...config });
  if (!isSameSession()) throw ended;
  if (answer.status === responseStatus.OK && answer.data.customers?.id) return answer.data;
  throw answer;
}

function chooseOptions({ options, updateCurrentStore }: AccountChanges): StoreOptions | undefined {
  const isEmpty = !options || Object.keys(options).length === 0;
  return updateCurrentStore && isEmpty ? { updateCurrentStore } : options;
}

/** Changes the account and takes in its stores. */
export const updateAccountAction = (changes: AccountChanges, config: ApiConfig) =>
  withLoader(async (dispatch): Promise<AccountRecord | false> => {
    try {
      const account = await changeAccount(changes, config);
      dispatch(updateAccountSuccess(account));
      const request = { ...changes, options: chooseOptions(changes) };
      dispatch(fetchStoreSuccess(account.customers?.contact ?? [], request, config));
      return account;
    } catch {
      return false;
    }
  }, !changes.hideLoading);

const changeOnlyAccount =
  (
    changes: AccountChanges,
    config: ApiConfig,
    take: (account: AccountRecord) => UnknownAction,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const account = await changeAccount(changes, config).catch(() => null);
    if (account) dispatch(take(account));
    return account !== null;
  };

export const updateOnlyAccountAction = (changes: AccountChanges, config: ApiConfig) =>
  withLoader(
    (dispatch) => dispatch(changeOnlyAccount(changes, config, updateAccountSuccess)),
    !changes.hideLoading,
  );

export const UpdateAlternateNumberAction = (changes: AccountChanges, config: ApiConfig) =>
  withLoader((dispatch) =>
    dispatch(changeOnlyAccount(changes, config, updateAlternateNumberSuccess)),
  );

export const updateNotificationSettingAction = (changes: AccountChanges, config: ApiConfig) =>
  changeOnlyAccount(changes, config, updateNotificationSettingSuccess);

/** The loader ends with the action that tells the outcome. */
export const updateTermsConditionAction =
  (changes: AccountChanges, config: ApiConfig): AppThunk<Promise<AccountRecord | false>> =>
  async (dispatch) => {
    dispatch(apiLoadingStart());
    const account = await changeAccount(changes, config).catch(() => null);
    dispatch(
      account ? updateTermsAndConditionSuccess(account) : updateTermsAndConditionError(undefined),
    );
    return account ?? false;
  };

export const userImageUploadAction = (image: { imagebase64: string }, config: ApiConfig) =>
  withLoader(async (dispatch) => {
    const imageURL = await requestOrUndefined(
      () => AccountAPI.userImageUploadDetails(image, config),
      ({ success }) => success?.imageURL,
    );
    if (imageURL) dispatch(userImageUploadSuccess({ imageURL }));
    return Boolean(imageURL);
  });

export const userImageDeleteAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isDeleted = await requestOrUndefined(
      () => AccountAPI.userImageDeleteDetails(undefined, config),
      ({ success }) => success === true,
    );
    if (isDeleted) dispatch(userImageDeleteSuccess());
    return isDeleted === true;
  };

interface StoreImage {
  storeId: string;
  imagebase64: string;
}

/** Gives the address of the new picture. */
export const storeImageUploadAction = (image: StoreImage, config: ApiConfig) =>
  withLoader(async (dispatch, getState) => {
    const imageURL = await requestOrUndefined(
      () => AuthAPI.storeImageUploadDetails(image, config),
      ({ success }) => success?.imageURL,
    );
    if (!imageURL) return false;
    if (isCurrentStore(getState(), image.storeId)) dispatch(storeImageUploadSuccess({ imageURL }));
    return imageURL;
  });

/** Gives the nickname as the server has taken it. */
export const storeNickNameUpdateAction = (
  change: { storeId: string; nickName: string },
  config: ApiConfig,
) =>
  withLoader(async () => {
    const nickName = await requestOrUndefined(
      () => AuthAPI.storeImageUploadDetails(change, config),
      ({ success }) => success?.nickName,
    );
    return nickName || false;
  });

export const storeImageDeleteAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    const isDeleted = await trySend(() => AuthAPI.storeImageDeleteDetails(undefined, config));
    if (isDeleted && isSameStore()) dispatch(storeImgDeleteSuccess());
    return isDeleted;
  };

interface PasswordChange {
  user_id: { value: string };
  oldPassword: { value: string };
  newPassword: { value: string };
}

/** Changes the password. Returns true, the body of a refusal, or false when that has no `errorCode`. */
export const changePasswordAction = (change: PasswordChange, config: ApiConfig) =>
  withLoader(async () => {
    const { data, errorCode, outcome } = await submitForm(
      AuthAPI.changePassword(change, config),
      ({ password }) => Boolean(password),
    );
    if (outcome === 'accepted') {
      await renewRemembered({ password: change.newPassword.value });
      return true;
    }
    return errorCode !== '' && { ...data, errorCode };
  });

/** Closes the account; nothing without a usable response. */
export const deactivateAccountAction = (_request: object, config: ApiConfig) =>
  withLoader(async () => {
    const { outcome } = await submitForm(AuthAPI.deactivateOnlineAccount(config));
    return outcome === 'noResponse' ? undefined : outcome === 'accepted';
  });

const takenCodes: readonly string[] = [
  responseStatus.USER_ALREADY_REGISTERED_103,
  responseStatus.USER_ALREADY_REGISTERED_124,
  responseStatus.PHONE_NUMBER_ALREADY_REGISTERED_175,
];

/** Like `describeSending`; `USER_ALREADY_EXISTS` when the new contact is somebody else's. */
async function describeNewContact(call: Promise<ApiResponse<FormResult>>) {
  const answer = await submitForm(call);
  const isTaken = takenCodes.includes(answer.errorCode);
  return isTaken ? responseStatus.USER_ALREADY_EXISTS : describeSending(answer);
}

export const newPhoneNumberVerifyAction = (
  request: { userIdType: string; newUserId: string },
  config: ApiConfig,
) => withLoader(() => describeNewContact(AuthAPI.newUserIdOTP(request, config)));

export const newEmailVerifyAction = (
  request: { userId: string; userIdType: string; email: string },
  config: ApiConfig,
) => withLoader(() => describeNewContact(AuthAPI.newEmailOTP(request, config)));

interface NumberChange {
  profile: { newUserId: string; storeId?: string };
  credentials: { password: { value: string } };
  termsAccepted?: AcceptedDocument[];
}

/** A new number to sign in with, and a new password. */
export const phoneNumberUpdateAction = (change: NumberChange, config: ApiConfig) =>
  withLoader(async (_dispatch, getState) => {
    const answer = await submitForm(AuthAPI.changeUserId(change, config));
    const { success, errorCode } = describeOutcome(answer, '');
    // Before a sign-in it may be somebody else who is remembered.
    if (success && getState().user.loginstatus) {
      const [mobile] = change.profile.newUserId.split('@');
      await renewRemembered({ mobile, password: change.credentials.password.value });
    }
    return { success, errorCode };
  });

export const sendUserFeedbackAction = (feedback: object, config: ApiConfig) =>
  withLoader(async () => {
    const isSent = await requestOrUndefined(
      () => AccountAPI.sendUserFeedback(feedback, config),
      ({ success }) => success === true,
    );
    return isSent === true;
  });

export const emailToCallCenterAction = (
  request: { taxId?: string; phone?: string },
  config: ApiConfig,
) =>
  withLoader(async () => {
    const answer = await submitForm(AuthAPI.emailToCallCenter(request, config));
    return describeOutcome(answer, baseMessages.networkError);
  });

export const getWelcomeSurveyAction =
  (_request: object, config: ApiConfig): AppThunk<Promise<SurveyQuestion[] | undefined>> =>
  async (dispatch) => {
    const surveys = await requestOrUndefined(() => AccountAPI.getWelcomeSurvey(config), asList);
    if (!surveys) dispatch(showOverlayAction());
    return surveys;
  };

interface SurveyAnswer extends AccountRequest {
  answer: object;
}

/** The account then tells that the store has answered. */
export const sendWelcomeSurveyResponseAction = (
  { answer, ...request }: SurveyAnswer,
  config: ApiConfig,
) =>
  withLoader(async (dispatch) => {
    const isCounted = await requestOrUndefined(
      () => AccountAPI.sendWelcomeSurveyResponses({ answer }, config),
      ({ success }) => success,
    );
    if (isCounted) await dispatch(getAccountAction({ ...request, forceChange: true }, config));
  });
