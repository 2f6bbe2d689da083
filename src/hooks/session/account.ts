import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getCountryFlags, permissions, responseStatus } from '#/constants';
import { GetDefaultStore } from '#/state/store/helpers';
import { type AccountOptions, getAccountAction } from '#/state/user/account';
import { getJiraStatusAction, updateJiraStatusAction } from '#/state/user/enrolment';
import { type AccountChanges, updateAccountAction } from '#/state/user/profile';
import type { AccountRecord } from '#/types/account';
import type { StoreRecord } from '#/types/stores';
import { MatchPermissionRoles } from '#/utils/stores';
import { reportSignIn } from './monitors';
import type { SessionApi } from './session-api';

const roles = Object.values(permissions);

/** Returns true if the default store of the account allows its user to use the app. */
export function isPermitted(account: AccountRecord | undefined): boolean {
  return MatchPermissionRoles(roles, GetDefaultStore(account?.customers?.contact)?.permissions);
}

export interface LoadOptions extends AccountOptions {
  /** Sends a request even if the account is already in the state; true by default. */
  forceChange?: boolean;
}

/** Loads the enrolment status of the stores. Returns whether that has succeeded. */
export async function fetchAndSetJiraStatus(
  { dispatchApi }: SessionApi,
  storeData: StoreRecord[] | undefined,
  options?: AccountOptions,
): Promise<boolean> {
  const useCurrentAsDefault = options?.useCurrentAsDefault;
  try {
    const request = { storeData, options, useCurrentAsDefault };
    const stores = await dispatchApi(getJiraStatusAction, request);
    const statuses = stores.map(({ storeId, enrolledJiraStatus }) => [storeId, enrolledJiraStatus]);
    reportSignIn({ EnrolledJiraStatus: JSON.stringify(Object.fromEntries(statuses)) });
    return true;
  } catch (error) {
    reportSignIn({ EnrolledJiraStatus: error instanceof Error ? error.message : undefined });
    return false;
  }
}

/** True if the account was loaded, but the caller has to read it from the state. */
export type LoadedAccount =
  AccountRecord | typeof responseStatus.STORE_PERMISSION_UPDATED | boolean;

/** Loads the account. False: there is none, or its user or default store may not use the app. */
export async function loadAccount(
  api: SessionApi,
  { forceChange = true, ...options }: LoadOptions,
): Promise<LoadedAccount> {
  const { isJiraStatusAPICall, updateDOPermissionAFH } = getCountryFlags(environment.API_SITE_ID);
  const { enableAccountBff, useRewardsBFF } = getRemoteFlags();
  const { Config_Account_Version } = readConfiguration(api.getState().global.featureFlags);
  const account = await api.dispatchApi(getAccountAction, {
    options,
    updateDOPermissionAFH,
    useRewardsBFF,
    useCurrentAsDefault: options.useCurrentAsDefault,
    enableAccountBff,
    forceChange,
    versionToStale: Config_Account_Version,
  });
  if (account === responseStatus.STORE_PERMISSION_UPDATED) return account;
  if (!account || !isPermitted(account)) return false;
  if (!isJiraStatusAPICall || enableAccountBff) return account;
  return fetchAndSetJiraStatus(api, account.customers?.contact, options);
}

/** Updates the account. Returns whether that has succeeded. */
export async function updateAccount(api: SessionApi, changes: AccountChanges): Promise<boolean> {
  const { isJiraStatusAPICall, updateDOPermissionAFH } = getCountryFlags(environment.API_SITE_ID);
  const request = { ...changes, updateDOPermissionAFH };
  const account = await api.dispatchApi(updateAccountAction, request);
  if (!account) return false;
  if (!isJiraStatusAPICall) return true;
  const storeData = account.customers?.contact;
  const options = changes.options ?? { updateCurrentStore: changes.updateCurrentStore };
  await api.dispatchApi(updateJiraStatusAction, { storeData, options });
  return true;
}
