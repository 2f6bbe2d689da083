import { environment } from '#/api/environment';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { getCountryFlags, RedirectFrom, storeSelector } from '#/constants';
import { navigationService } from '#/hooks/navigation/navigation-service';
import { sessionViews } from '#/hooks/navigation/routes';
import type { OpenScreen } from '#/hooks/navigation/screen-params';
import type { AccountRecord } from '#/types/account';
import { type EnrolmentWarning, findEnrolmentWarning } from './enrolment';
import { getChangedDocuments } from './legal-documents';
import { reportSignIn } from './monitors';
import type { SessionApi } from './session-api';
import { handleLogOut } from './sign-out';

/** The screen where the user started to enter the app. */
export type Origin = (typeof RedirectFrom)[keyof typeof RedirectFrom];

/** Replaces all open screens, so that the user can't go back to the sign-in. */
const open: OpenScreen = (name, params) => navigationService.current?.ResetToInitial(name, params);

/**
 * Returns whether the user has to select a store. That is always the case after a new sign-in,
 * later only if none is selected.
 */
export function shouldRedirectToStoreSelection({ getState }: SessionApi, from?: Origin): boolean {
  const { allStores = [], currentStore } = getState().store;
  if (allStores.length < 2) return false;
  if (from === RedirectFrom.Login) {
    setLocalItem(storeSelector, true);
    return true;
  }
  return !currentStore || getLocalItem(storeSelector) === true;
}

/** Opens the screen for accepting documents if any have changed. Returns whether it did. */
export function openChangedDocuments(
  { getState }: Pick<SessionApi, 'getState'>,
  account?: AccountRecord,
): boolean {
  const isDue = getChangedDocuments(getState(), account).length > 0;
  if (isDue) open(sessionViews.loginTermsAndCondition);
  return isDue;
}

export interface RoutingRequest {
  from: Origin;
  /** The account that has just been loaded; by default the one in the state. */
  account?: AccountRecord;
  /**
   * Tells a user who has just signed in that their store isn't verified. The app doesn't open then.
   */
  warnOfEnrolment?: (warning: EnrolmentWarning) => void;
}

/** Opens the app, or the screens that all users have to see before it. */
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

/** Opens the first screen that a signed-in user needs: the app itself, or a step before it. */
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
