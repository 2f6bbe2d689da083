import type { AcceptedDocument, Consent } from '#/types/account';
import type { Closed } from '#/types/closed';
import type { StoreAddress } from '#/types/stores';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { chooseRoute, type RewardsRoute } from './routes';

/** Response of most forms: errors have status 200 and a code too. */
export interface FormResult {
  success?: boolean;
  msg?: string;
  errorCode?: string;
  status?: string;
  locked?: boolean;
}

/** A store as it is shown before the user has signed in. */
export interface FoundStore {
  storeId: string;
  storeName?: string;
  name?: string;
  postalCode?: string;
  city?: string;
  addresses?: StoreAddress;
  /** Some stores have these instead of `addresses`. */
  addressLine1?: string;
  addressLine2?: string;
}

export interface UserIdStatus {
  status?: string;
  numberUpdateInProgress?: boolean;
  oktaStatus?: string;
  errorCode?: string;
}

export interface EarnedPoints {
  success?: boolean;
  rewardPoints?: number;
  loginPointsEarned?: number;
  loginPointsEarnedFlag?: boolean;
  /** Points from the backend-for-frontend, in place of `loginPointsEarned`. */
  pointsEarned?: number;
}

export interface ActivityPoints {
  success?: boolean;
  /** New balance. */
  point?: number;
  pointsAwarded?: number;
}

// What the forms send.

/** The input from the first step of a registration. */
export interface RegistrationData {
  taxId?: string;
  /** The customer number; in countries that ask for an invoice it is `erpID`. */
  erpId?: string;
  erpID?: string;
  invoiceNumber?: string;
}

export interface UserName {
  /** One of `UserIdType`. */
  userIdType: string;
  username: string;
}

export interface RecoveryCode {
  username: string;
  recoveryToken?: string;
  code: string;
  otpType?: string;
}

export interface NewPassword {
  stateToken?: string;
  newPassword: string;
}

export interface ProfileCheck extends RegistrationData {
  /** One of `OtpTypes`. */
  userIdType: string;
  userId: string;
  registrationType?: string;
  taxID?: string;
  phoneNumber?: string;
  mobileNumber?: string;
  email?: string;
}

export interface CodeCheck {
  userId: string;
  code: string;
  /** One of `OTPFlowType`; a changed e-mail address has none. */
  otpFlowType?: string;
  registrationType?: string;
}

export interface CodeRequest {
  /** One of `OtpTypes`. */
  otpType: string;
  /** Phone number or e-mail address that the code is sent to. */
  otpId: string;
  userId: string;
  registrationType?: string;
}

export interface NewUser {
  profile: {
    userId: string;
    firstName?: string;
    lastName?: string;
    secondLastName?: string;
    email?: string;
    mobilePhone?: string;
    language?: string;
    registrationType?: string;
  };
  /**
   * The password; undefined when the user signs in with another provider, which needs no consent
   * either.
   */
  credentials?: { password: { value: string } };
  termsAccepted: AcceptedDocument[];
  consent?: Consent;
}

export interface StoreImage {
  storeId: string;
  imagebase64: string;
}

export interface PasswordChange {
  user_id: { value: string };
  oldPassword: { value: string };
  newPassword: { value: string };
}

export interface NumberChange {
  profile: { newUserId: string; storeId?: string };
  credentials: { password: { value: string } };
  termsAccepted?: AcceptedDocument[];
}

export interface PhoneCodeRequest {
  userId: string;
  userIdType: string;
  /** Another phone number of the user, to which the code is sent. */
  alternativePhone?: string;
}

export interface LoginActivity extends RewardsRoute {
  storeId: string;
  activityType: 'login';
  isLogin?: boolean;
  /** True to report the sign-in even if `enablePostPointsApi` is off. */
  firstLogin?: boolean;
  enablePostPointsApi?: boolean;
}

export interface WatchedActivity extends RewardsRoute {
  activitySlug: string;
  /** Type of activity: one of `ActivitySlugTypes`. */
  tag: string;
}

interface StoreQuery {
  storeId?: string;
  customerId?: string;
  type?: string;
  mobile?: string;
  erpId?: string;
  taxId?: string;
  /** True in the Dominican Republic, where stores are found by phone and tax number together. */
  isCountryDO?: boolean;
}

function postForm<Form, Data = FormResult>(address: string) {
  return (form: Closed<Form>, config: CallConfig) => client.post<Data, Form>(config, address, form);
}

function findStoreQuery({ type, mobile, erpId, taxId, isCountryDO }: StoreQuery): string {
  if (type === 'mobile') return path`?mobile=${mobile}`;
  if (isCountryDO) return path`?mobile=${mobile}&taxId=${taxId}`;
  return erpId ? path`?erpId=${erpId}` : path`?taxId=${taxId}`;
}

export const AuthAPI = {
  /** Not used by the app: the identity provider signs users in. */
  login: postForm<{ username: string; password: string }, { token?: string }>('auth/login'),

  passwordRecovery: postForm<UserName, FormResult & { recoveryToken?: string }>('auth/forgotpwd'),
  verifyRecovery: postForm<RecoveryCode, FormResult & { stateToken?: string }>(
    'auth/forgotpwd/verifyRecovery',
  ),
  resetPassword: postForm<NewPassword>('auth/credentials/reset_password'),
  changePassword: postForm<PasswordChange, { password?: unknown; errorCode?: string }>(
    'auth/changepwd',
  ),

  /** Finds the store of a new user. */
  validateProfile: (profile: RegistrationData, config: CallConfig) =>
    client.post<FormResult, RegistrationData>(
      config,
      profile.invoiceNumber ? 'auth/validateInvoiceNumber' : 'auth/validateTaxId',
      profile,
    ),
  /** Checks a user's new phone number or e-mail address, and sends a code to it. */
  validateUserProfile: (profile: ProfileCheck, config: CallConfig) =>
    client.post<FormResult, ProfileCheck>(
      config,
      profile.invoiceNumber ? 'auth/validateInvoiceNumber' : 'auth/validateProfile',
      profile,
    ),
  verifyUserId: (userId: string, config: CallConfig) =>
    client.get<UserIdStatus>(config, path`auth/verifyUserId?userId=${userId}`),
  verifyMigrationStatus: postForm<
    { userIdType: string; userId: string },
    { migrationStatus?: string; errorCode?: string | number }
  >('auth/verifyMigrationStatus'),

  getStoreData(query: StoreQuery, config: CallConfig) {
    const isKnown = query.storeId || query.customerId;
    return client.get<{ data?: FoundStore[] }>(
      config,
      `auth/stores${isKnown ? '' : findStoreQuery(query)}`,
      isKnown ? { params: query } : undefined,
    );
  },
  verifyStore: (storeId: string, config: CallConfig) =>
    client.get<{ success?: boolean; message?: string; data?: FoundStore }>(
      config,
      path`auth/verifyStore?storeId=${storeId}`,
    ),

  generateCode: postForm<PhoneCodeRequest>('auth/generateCode'),
  verifyRegisterCode: postForm<CodeCheck>('auth/verifyCode'),
  resendOTP: postForm<CodeRequest>('auth/resendOtp'),
  newUserIdOTP: postForm<{ userIdType: string; newUserId: string }>('auth/newUserIdOTP'),
  newEmailOTP: postForm<{ userId: string; userIdType: string; email: string }>('auth/newEmailOTP'),

  registerUserDetails: postForm<NewUser>('auth'),
  changeUserId: postForm<NumberChange>('auth/changeUserId'),
  emailToCallCenter: postForm<{ taxId?: string; phone?: string }>('auth/emailtocallcentre'),
  deactivateOnlineAccount: (config: CallConfig) =>
    client.post<{ success?: boolean }>(config, 'auth/deactivate'),

  /** Uploads a store's image, or changes its nickname. */
  storeImageUploadDetails: postForm<
    StoreImage | { storeId: string; nickName: string },
    { success?: { imageURL?: string; nickName?: string }; message?: string }
  >('account/storeMapImage'),
  storeImageDeleteDetails: (_options: undefined, config: CallConfig) =>
    client.del<unknown>(config, 'account/storeMapImage'),

  logUserActivity: (activity: LoginActivity, config: CallConfig) =>
    client.post<EarnedPoints, LoginActivity>(
      ...chooseRoute(
        activity,
        config,
        path`rewards/points/${activity.storeId}`,
        path`points/${activity.storeId}`,
      ),
      activity,
    ),
  watchedActivity: (activity: WatchedActivity, config: CallConfig) =>
    client.post<ActivityPoints, WatchedActivity>(
      ...chooseRoute(activity, config, 'rewards/users/activities', 'activity'),
      activity,
    ),
};
