import { environment } from '#/api/environment';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { useFeatureFlags as getCountryFlags, RedirectFrom, storeSelector } from '#/constants';
import type { OpenScreen } from '#/hooks/navigation/screen-params';
import { navigationService, sessionViews } from '#/hooks/navigation/types';
import type { AccountRecord } from '#/state/user/types';
import { type EnrolmentWarning, findEnrolmentWarning } from './enrolment';
import { getChangedDocuments } from './legal-documents';
import { reportSignIn } from './monitors';
import type { SessionApi } from './session-api';
import { handleLogOut } from './sign-out';

/** Where the way into the app has begun. */
export type Origin = (typeof RedirectFrom)[keyof typeof RedirectFrom];

/** Opens a screen from which no way leads back to the sign-in. */
const open: OpenScreen = (name, params) => navigationService.current?.ResetToInitial(name, params);

/** A new sign-in begins with the choice of the store; later it is made up for when it is missing. */
export function shouldRedirectToStoreSelection({ getState }: SessionApi, from?: Origin): boolean {
  const { allStores = [], currentStore } = getState().store;
  if (allStores.length < 2) return false;
  if (from === RedirectFrom.Login) {
    setLocalItem(storeSelector, true);
    return true;
  }
  return !currentStore || getLocalItem(storeSelector) === true;
}

/** Whether documents wait for the user's consent; their screen is opened then. */
export function openChangedDocuments({ getState }: SessionApi, account?: AccountRecord): boolean {
  const isDue = getChangedDocuments(getState(), account).length > 0;
  if (isDue) open(sessionViews.loginTermsAndCondition);
  return isDue;
}

export interface RoutingRequest {
  from: Origin;
  /** The account that has just been loaded; the held one when none is given. */
  account?: AccountRecord;
  /** Tells a user who has just signed in that their store is not verified; they stay outside. */
  warnOfEnrolment?: (warning: EnrolmentWarning) => void;
}

/** Opens the app, or what comes before it for old and new users alike. */
export function enterApp(
  api: SessionApi,
  { from, account }: Partial<Pick<RoutingRequest, 'from' | 'account'>> = {},
): void {
  if (openChangedDocuments(api, account)) return;
  if (shouldRedirectToStoreSelection(api, from)) {
    open(sessionViews.storeSelection);
    return;
  }
  const { currentStore, storeType } = api.getState().store;
  reportSignIn({
    UserId: currentStore?.mobile,
    StoreId: currentStore?.storeId,
    StoreType: storeType,
  });
  open(sessionViews.MainTab);
}

/** Leads a signed-in user to the first screen that they need: the app itself, or what comes before it. */
export function checkRedirection(
  api: SessionApi,
  { from, account, warnOfEnrolment }: RoutingRequest,
): void {
  const { store, user } = api.getState();
  const { customers } = account ?? user.userDetail ?? {};
  if (getCountryFlags(environment.API_SITE_ID).isShowJiraValidationWarning) {
    const warning = findEnrolmentWarning(store);
    if (warnOfEnrolment && warning) {
      warnOfEnrolment(warning);
      void handleLogOut(api);
      return;
    }
    if (customers?.showOnBoardingScreen) {
      open(sessionViews.OnBoarding, { isDisableBackButton: true });
      return;
    }
  }
  enterApp(api, { from, account });
}
