/**
 * Whose a stored value is, and with that when it goes:
 * - the device's stay until somebody removes them;
 * - the user's and the store's go when that user signs out, the store's also when another store is
 *   entered;
 * - the window's see to it themselves. A browser can have several, each with a user of its own; on a
 *   phone there is one.
 */
type Owner = 'device' | 'window' | 'user' | 'store';

export const owners = {
  migrationDone: 'device',
  isinstallFirstTimeCleanUp: 'device',
  'airship.initialized': 'device',
  'device.id': 'device',
  'layout-direction.right-to-left': 'device',
  current_language: 'device',
  notificationPromptShown: 'device',
  permissionNotification: 'device',
  shownOnboardingModal: 'device',
  // These are remembered beyond a sign-out, for users who ask for it.
  'rememberMe.email': 'device',
  'rememberMe.mobile': 'device',
  'rememberMe.password': 'device',
  'rememberMe.status': 'device',
  /** Text that explains a lock-out. */
  description: 'device',
  product_api_version: 'device',
  Off_Peak_Sync_Hours: 'device',
  background_fetch_enabled: 'device',
  'offline-answers': 'device',

  /** The saved state: its slices have owners of their own. */
  root: 'window',
  'identity.tokens': 'window',
  'identity.ended': 'window',

  accessToken: 'user',
  'account.id': 'user',
  storeSelector: 'user',
  beneficiaryDetail: 'user',
  beneficiaryDetailBackUp: 'user',
  RecentSearch: 'user',
  RecentNotificationSearch: 'user',
  // After a sign-in the catalogue and the store's content come again, whatever the device has.
  fresh_login: 'user',
  fresh_login_content: 'user',
  'last-Background-Fetch-At': 'user',
  'is-Background-Fetch-Successful': 'user',
  Background_Sync_Interval_Minutes: 'user',
  Content_Stale_Threshold_Hours_ByStore: 'user',
  enable_Offline_Cache_Products: 'user',
  enable_Offline_Cache_Content_By_Store: 'user',
  'content-api-version': 'user',

  /** When a ticket without a rating was last looked for. */
  CUSTOMER_SERVICE_PENDING_FEEDBACK_LAST_CHECK: 'store',
  storeConfig: 'store',
  'content-header-config-with-token': 'store',
  content_last_db_timestamp: 'store',
  product_last_db_timestamp: 'store',
  product_api_req_params: 'store',
} as const satisfies Record<string, Owner>;

/** Key for the time since when a user is locked out, which belongs to the device too. */
type LockOutKey = `currentTime${string}`;

export type StoredKey = keyof typeof owners | LockOutKey;

export const isOfDevice = (key: string): boolean =>
  !Object.hasOwn(owners, key) || owners[key as keyof typeof owners] === 'device';
