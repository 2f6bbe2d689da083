import type { StoreAddress } from '#/types/stores';
import type { CallConfig } from '../api-config';
import { client, updateHeadersWithBFFConfig } from '../client';
import { path } from './path';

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

interface InvoiceCheck {
  invoiceNumber?: string;
  [field: string]: unknown;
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

interface RewardsRoute {
  useRewardsBFF?: boolean;
}

function postForm<Data = FormResult>(address: string) {
  return (form: object, config: CallConfig) => client.post<Data>(config, address, form);
}

function findStoreQuery({ type, mobile, erpId, taxId, isCountryDO }: StoreQuery): string {
  if (type === 'mobile') return path`?mobile=${mobile}`;
  if (isCountryDO) return path`?mobile=${mobile}&taxId=${taxId}`;
  return erpId ? path`?erpId=${erpId}` : path`?taxId=${taxId}`;
}

export const AuthAPI = {
  /** Not used by the app: the identity provider signs users in. */
  login: postForm<{ token?: string }>('auth/login'),

  passwordRecovery: postForm<FormResult & { recoveryToken?: string }>('auth/forgotpwd'),
  verifyRecovery: postForm<FormResult & { stateToken?: string }>('auth/forgotpwd/verifyRecovery'),
  resetPassword: postForm('auth/credentials/reset_password'),
  changePassword: postForm<{ password?: unknown; errorCode?: string }>('auth/changepwd'),

  /** Finds the store of a new user. */
  validateProfile: (profile: InvoiceCheck, config: CallConfig) =>
    client.post<FormResult>(
      config,
      profile.invoiceNumber ? 'auth/validateInvoiceNumber' : 'auth/validateTaxId',
      profile,
    ),
  /** Checks a user's new phone number or e-mail address, and sends a code to it. */
  validateUserProfile: (profile: InvoiceCheck, config: CallConfig) =>
    client.post<FormResult>(
      config,
      profile.invoiceNumber ? 'auth/validateInvoiceNumber' : 'auth/validateProfile',
      profile,
    ),
  verifyUserId: (userId: string, config: CallConfig) =>
    client.get<UserIdStatus>(config, path`auth/verifyUserId?userId=${userId}`),
  verifyMigrationStatus: postForm<{ migrationStatus?: string; errorCode?: string | number }>(
    'auth/verifyMigrationStatus',
  ),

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

  generateCode: postForm('auth/generateCode'),
  verifyRegisterCode: postForm('auth/verifyCode'),
  resendOTP: postForm('auth/resendOtp'),
  newUserIdOTP: postForm('auth/newUserIdOTP'),
  newEmailOTP: postForm('auth/newEmailOTP'),

  registerUserDetails: postForm('auth'),
  changeUserId: postForm('auth/changeUserId'),
  emailToCallCenter: postForm('auth/emailtocallcentre'),
  deactivateOnlineAccount: (config: CallConfig) =>
    client.post<{ success?: boolean }>(config, 'auth/deactivate'),

  /** Uploads a store's image, or changes its nickname. */
  storeImageUploadDetails: postForm<{
    success?: { imageURL?: string; nickName?: string };
    message?: string;
  }>('account/storeMapImage'),
  storeImageDeleteDetails: (options: { data?: unknown } | undefined, config: CallConfig) =>
    client.del<unknown>(config, 'account/storeMapImage', options),

  logUserActivity: (activity: RewardsRoute & { storeId: string }, config: CallConfig) =>
    activity.useRewardsBFF
      ? client.post<EarnedPoints>(
          updateHeadersWithBFFConfig(config),
          path`rewards/points/${activity.storeId}`,
          activity,
        )
      : client.post<EarnedPoints>(config, path`points/${activity.storeId}`, activity),
  watchedActivity: (activity: RewardsRoute, config: CallConfig) =>
    activity.useRewardsBFF
      ? client.post<ActivityPoints>(
          updateHeadersWithBFFConfig(config),
          'rewards/users/activities',
          activity,
        )
      : client.post<ActivityPoints>(config, 'activity', activity),
};
