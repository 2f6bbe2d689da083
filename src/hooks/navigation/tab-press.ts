import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { startNavigationTimer } from '#/hooks/app/monitoring';
import { containerHost, createNavigation, openRoute } from './navigation';
import { stackViews, tabStarts, views } from './routes';

interface TabPressEvent {
  /** Key of the pressed tab's route. */
  target?: string;
  preventDefault?: () => void;
}

/**
 * The event of a press on a tab, or of the removal of a screen, with the action that removes it.
 */
interface PreventableEvent extends TabPressEvent {
  data?: { action?: NavigationAction };
}

type TabState = NavigationState | PartialState<NavigationState>;

interface TabNavigation {
  getState(): TabState;
}

const { RedirectToView } = createNavigation(containerHost);

/**
 * Returns true for actions that need no confirmation: the app restarts, or the user returns to the
 * pop-up from one of its products.
 */
function needsNoConfirmation({ payload, type }: NavigationAction): boolean {
  const { name }: { name?: string } = payload ?? {};
  return type === 'RESET' || name === views.unsavedModalView;
}

/** Returns true if the user first has to decide about unsaved quantities. */
export function handleValidateUnsavedChanges(event?: PreventableEvent): boolean {
  const action = event?.data?.action;
  if (action && needsNoConfirmation(action)) return false;
  const changes = CacheService.getCache<object>(CONSTANTS.updatedProductList);
  if (Object.keys(changes ?? {}).length === 0) return false;
  event?.preventDefault?.();
  RedirectToView(views.unsavedModalView);
  return true;
}

/**
 * Returns the pressed tab to its first screen, and the top tabs in that screen to the first one.
 */
function openFirstScreen(tab: { name: string; state?: TabState }, event: TabPressEvent): void {
  const { firstScreen } = tabStarts[tab.name] ?? {};
  if (!firstScreen) return;
  const routes = tab.state?.routes ?? [];
  const topTabs = routes[0]?.state;
  startNavigationTimer(firstScreen);
  if (routes.length <= 1 && !topTabs?.index) return;
  event.preventDefault?.();
  const firstTopTab = topTabs?.routes[0]?.name;
  openRoute(tab.name, {
    screen: firstScreen,
    params: firstTopTab && { screen: firstTopTab },
  });
}

/** The listeners of a bottom tab. */
export const resetTabStacksOnPress = ({ navigation }: { navigation: TabNavigation }) => ({
  tabPress(event: TabPressEvent): void {
    if (handleValidateUnsavedChanges(event)) return;
    const tab = navigation.getState().routes.find(({ key }) => key === event.target);
    if (!tab) return;
    // Other tabs can change the rewards in the basket, so it loads them again the next time.
    if (tab.name !== stackViews.basketTab) {
      CacheService.setCache(CONSTANTS.checkoutRewardsProductsLoaded, false);
    }
    openFirstScreen(tab, event);
  },
});
