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

/** The event of a press on a tab, or of a removal, with the action that removes the screen. */
interface WayOut extends TabPressEvent {
  data?: { action?: NavigationAction };
}

type TabState = NavigationState | PartialState<NavigationState>;

interface TabNavigation {
  getState(): TabState;
}

const { RedirectToView } = createNavigation(containerHost);

/**
 * Whether an action goes through without the question: the app starts again, or the user goes back
 * to the question after a look at one of its products.
 */
function isLetThrough({ payload, type }: NavigationAction): boolean {
  const { name }: { name?: string } = payload ?? {};
  return type === 'RESET' || name === views.unsavedModalView;
}

/** Whether the user has to decide first about quantities that are not in the basket yet. */
export function handleValidateUnsavedChanges(event?: WayOut): boolean {
  const action = event?.data?.action;
  if (action && isLetThrough(action)) return false;
  const changes = CacheService.getCache<object>(CONSTANTS.updatedProductList);
  if (Object.keys(changes ?? {}).length === 0) return false;
  event?.preventDefault?.();
  RedirectToView(views.unsavedModalView);
  return true;
}

/** Brings the pressed tab back to its first screen, and the tabs in that one to the first of them. */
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
    // The rewards in the basket may be others the next time it shows.
    if (tab.name !== stackViews.basketTab) {
      CacheService.setCache(CONSTANTS.checkoutRewardsProductsLoaded, false);
    }
    openFirstScreen(tab, event);
  },
});
