import { useEffect, useRef } from 'react';
import { environment } from '#/api/environment';
import { Environment } from '#/constants';
import { pageRef } from '#/hooks/navigation/container';
import { tabStarts, views } from '#/hooks/navigation/routes';
import { monitor, type UserDatum } from '#/platform/monitor';
import { sessionReplay } from '#/platform/session-replay';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** Timers and user data, by the names used in the monitoring dashboards. Not all are recorded. */
export const customData = {
  Home: 'Home',
  Home_New: 'Home New',
  Home_API: 'Home with api',
  Home_API_New: 'Home with api New',
  BrowseBrands: 'BrowseBrands',
  ProductCatalogue: 'ProductCatalogue',
  ProductProof: 'ProductProof',
  Basket: 'Basket',
  Basket_API: 'Basket with api',
  Checkout_New: 'Checkout New',
  Checkout_API: 'Checkout with api',
  PlaceOrder: 'PlaceOrder',
  PlaceOrder_New: 'PlaceOrder New',
  SplitRuleId: 'SplitRuleId',
  PostalCode: 'PostalCode',
  LocationIds: 'LocationIds',
  FirstName: 'First Name',
  LastName: 'Last Name',
  UserId: 'User Id',
  MemberType: 'Member Type',
  Role: 'Role',
  LoginExpiryDate: 'Login Expiry Date',
  Phone: 'Phone',
  StoresCount: 'Stores Count',
  DeviceType: 'Device Type',
  Splash_New: 'Splash New',
  ReviewOrder_New: 'ReviewOrder New',
  RewardsCatalogue: 'RewardsCatalogue',
  RewardsCatalogue_New: 'RewardsCatalogue New',
  ProductCatalogue_New: 'ProductCatalogue New',
  Basket_New: 'Basket New',
  BrowseBrands_New: 'BrowseBrands New',
  Activity_New: 'Activity New',
  Opportunities_New: 'Opportunities New',
} as const;

/** Timers that run from the navigation to a screen until the screen is loaded. */
const screenTimers: Readonly<Record<string, string | undefined>> = {
  [views.splash]: customData.Splash_New,
  [views.home]: customData.Home_New,
  [views.basket]: customData.Basket_New,
  [views.order]: customData.BrowseBrands_New,
  [views.browseBrands]: customData.BrowseBrands_New,
  [views.productCatalogue]: customData.ProductCatalogue_New,
  [views.rewards]: customData.RewardsCatalogue_New,
  [views.activity]: customData.Activity_New,
  [views.checkout]: customData.ReviewOrder_New,
  [views.OpportunitiesView]: customData.Opportunities_New,
};

/** Development builds report nothing. */
const isSilent = environment.ENVIRONMENT === Environment.DEV;

export function startCustomTimer(name: string): void {
  if (!isSilent) monitor.startTimer(name);
}

export function stopCustomTimer(name: string): void {
  if (!isSilent) monitor.stopTimer(name);
}

function getTimer(route: string): string | undefined {
  const { firstScreen = route, timedAs = firstScreen } = tabStarts[route] ?? {};
  return screenTimers[timedAs];
}

export function startNavigationTimer(route: string | undefined): void {
  const timer = getTimer(route ?? '');
  if (timer) startCustomTimer(timer);
}

/** Ends the measurement of how long a screen took to open. */
export function stopNavigationTimer(route: string): void {
  const timer = getTimer(route);
  if (timer) stopCustomTimer(timer);
}

export function startSession(screenName: string): void {
  if (isSilent) return;
  sessionReplay.event('screen_view', { screen_name: screenName });
  monitor.startSessionFrame(screenName);
}

const datumSetter =
  <Kind extends keyof UserDatum>(kind: Kind) =>
  (key: string, value: UserDatum[Kind]): void => {
    if (!isSilent) monitor.setUserData(kind, key, value);
  };

export const setUserDataBoolean = datumSetter('boolean');
export const setUserDataDate = datumSetter('date');
export const setUserDataDouble = datumSetter('double');
export const setUserDataInteger = datumSetter('integer');

export function setUserData(key: string, value: unknown): void {
  if (!isSilent && value) monitor.setUserData('text', key, String(value));
}

/** Adds variables to the session replay, which FullStory records. */
export function setUserVarsFS(variables: Record<string, unknown>): void {
  if (isSilent || Object.keys(variables).length === 0) return;
  sessionReplay.setUserVariables(variables);
  pageRef.current?.update(variables);
}

/** Keeps session replay up to date with the current store. */
export function useFullstoryIdentity(): void {
  const storeId = useAppSelector(selectStoreId);
  const lastSent = useRef('');
  useEffect(() => {
    if (!storeId || storeId === lastSent.current) return;
    lastSent.current = storeId;
    sessionReplay.setUserVariables({ storeId });
  }, [storeId]);
}
