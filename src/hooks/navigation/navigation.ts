import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { useFeatureFlags as getCountryFlags } from '#/constants';
import { startNavigationTimer } from '#/hooks/app/monitoring';
import { startStopwatch } from '#/utils/stopwatch';
import { getCurrentRoute, navigationRef, pageRef } from './container';
import { relocate } from './destinations';
import { modalViews, stackViews, views } from './routes';
import type { OpenScreen, ParamsOf, ScreenName, ScreenRequest } from './screen-params';

/** The same screen asked for twice within this time is one press too many. */
const repeatTime = 250;

const tabNames: readonly string[] = Object.values(stackViews);

let lastRequest: { name: string; getAge: () => number } | undefined;

interface NavigatorState {
  routeNames?: readonly string[];
  routes: readonly { name: string; state?: NavigatorState }[];
}

/**
 * Names of the screens in the navigator at the end of this path; empty as long as it was never
 * shown.
 */
function listInside(...path: string[]): readonly string[] {
  let state: NavigatorState | undefined = navigationRef.isReady()
    ? navigationRef.getRootState()
    : undefined;
  for (const name of path) state = state?.routes.find((route) => route.name === name)?.state;
  return state?.routeNames ?? [];
}

export const getTabs = () => listInside(views.MainTab);

/** The action that leads to a screen; a tab is reached through the screen that holds all tabs. */
function createAction(name: string, params?: object): NavigationAction {
  const screen = name === views.home ? stackViews.homeTab : name;
  const place = relocate(
    tabNames.includes(screen)
      ? { name: views.MainTab, params: { screen, params } }
      : { name: screen, params },
    {
      tabs: getTabs(),
      orderTabs: listInside(views.MainTab, stackViews.orderTab, views.order),
      isNewDesign: getRemoteFlags().isNewDesignEnabled,
      hidesEasyOrders: getCountryFlags(environment.API_SITE_ID).hideEasyOrdersTabIfEmpty,
    },
  );
  // A screen that is open further down is gone back to.
  return CommonActions.navigate(place.name, place.params, { pop: true });
}

/** What navigating needs of a screen's own navigation object, or of the container. */
export interface NavigationHost {
  dispatch(action: NavigationAction): void;
  goBack(): void;
  /** Whether the screen is still the one that is seen; undefined for the container. */
  isFocused?(): boolean;
  getState(): { routes: readonly { name: string }[] } | undefined;
}

/** Navigates for code that belongs to no screen. */
export const containerHost: NavigationHost = {
  dispatch(action) {
    if (navigationRef.isReady()) navigationRef.dispatch(action);
  },
  goBack() {
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
  },
  getState: () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined),
};

/** Opens what navigators or a debugger name; everybody else has their names checked by `openScreen`. */
export function openRoute(name: string, params?: object): void {
  containerHost.dispatch(createAction(name, params));
}

export const openScreen: OpenScreen = openRoute;

/** Navigates from anywhere: links, pop-ups, services. */
export const navigateToScreen: OpenScreen = (name, params) => {
  if (getCurrentRoute() === name && !params) return;
  if (lastRequest?.name === name && lastRequest.getAge() < repeatTime) return;
  lastRequest = { name, getAge: startStopwatch() };
  startNavigationTimer(name);
  openScreen(name, params);
};

export const Navigation = { navigationRef, pageRef, getCurrentRoute, navigateToScreen };

function isNotificationShown(): boolean {
  if (!navigationRef.isReady()) return false;
  const params: { modalId?: string } = navigationRef.getCurrentRoute()?.params ?? {};
  return params.modalId === modalViews.notificationModalView;
}

export function createNavigation(host: NavigationHost) {
  return {
    /** Goes to a screen or a tab. */
    RedirectToView<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>): void {
      const given: object = params ?? {};
      const { screen = name }: { screen?: string } = given;
      startNavigationTimer(screen);
      // The user answers the notification first.
      if (!isNotificationShown()) host.dispatch(createAction(name, params));
    },

    GoBack(): void {
      // A second press finds its screen left already, and would close the one below.
      if (host.isFocused?.() === false) return;
      const routes = host.getState()?.routes ?? [];
      startNavigationTimer((routes.at(-2) ?? routes.at(-1))?.name);
      host.goBack();
    },

    Go2ScreenBack: (): void => host.dispatch(StackActions.pop(2)),

    /** Makes a screen the only one: no way leads back. */
    ResetToInitial<Name extends ScreenName>(name: Name, params?: ParamsOf<Name>): void {
      if (!navigationRef.isReady()) return;
      host.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params: params ?? {} }] }));
    },

    ResetStack: (index: number, routes: ScreenRequest[]): void =>
      host.dispatch(CommonActions.reset({ index, routes })),
  };
}
