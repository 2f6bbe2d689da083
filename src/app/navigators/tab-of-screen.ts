import type { NavigationAction } from '@react-navigation/native';
import { hasReachedTabs } from '#/hooks/navigation/container';
import { createDestination } from '#/hooks/navigation/destinations';
import { openRoute } from '#/hooks/navigation/navigation';
import { stackViews, views } from '#/hooks/navigation/routes';

const { homeTab, orderTab, opportunitiesTab, activityTab, rewardsTab, basketTab } = stackViews;

type ScreenPath = readonly [tab: string, ...screens: string[]];

const inTab = (tab: string, names: string[]): [string, ScreenPath][] =>
  names.map((name) => [name, [tab, name]]);
const inTopTabs = (tab: string, screen: string, names: string[]): [string, ScreenPath][] =>
  names.map((name) => [name, [tab, screen, name]]);

/**
 * The paths of the screens inside the tabs. For a screen in several tabs, the last path is used.
 */
export const screenPaths = new Map<string, ScreenPath>([
  ...inTab(rewardsTab, [views.rewards]),
  ...inTab(homeTab, [views.productProof, views.rewardProof, views.rewardDetailView]),
  ...inTab(orderTab, [
    views.NewProductCatalogView,
    views.BrowseCatalogView,
    views.AllBrandsSectionView,
    views.order,
    views.productCatalogueView,
    views.easyOrders,
    views.easyOrderDetail,
  ]),
  ...inTab(opportunitiesTab, [
    views.OpportunitiesView,
    views.NBATaskDetailsView,
    views.racksAndCoolerCatalogueView,
    views.RacksAndCoolerDetailView,
    views.KeyTipsView,
  ]),
  ...inTab(activityTab, [
    views.activityView,
    views.activity,
    views.sellMoreLearn,
    views.activitySellMoreLearnDetail,
  ]),
  ...inTab(basketTab, [views.basket, views.checkout, views.returnProductCatalogueView]),
  ...inTopTabs(orderTab, views.order, [
    views.browseBrands,
    views.promotionCatalogue,
    views.easyOrderSOContainer,
    views.yourFavourites,
  ]),
  ...inTopTabs(orderTab, views.productCatalogueView, [views.productCatalogue]),
  ...inTopTabs(opportunitiesTab, views.OpportunitiesView, [views.TargetView, views.ActivitiesView]),
  ...inTopTabs(activityTab, views.activity, [
    views.sellMore,
    views.games,
    views.videos,
    views.surveys,
  ]),
  ...inTopTabs(rewardsTab, views.rewards, [views.AllRewards, views.offers]),
  // Deep links still use these names, from when the two were tabs of the rewards.
  [views.rewardsCatalogue, [rewardsTab, views.rewards, views.AllRewards]],
  [views.target, [opportunitiesTab, views.OpportunitiesView, views.TargetView]],
]);

interface NavigatePayload {
  name?: string;
  params?: object;
}

/** Opens a screen inside one of the tabs when the caller's own navigators don't have it. */
export function openInTab({ payload }: Readonly<NavigationAction>): void {
  const { name = '', params }: NavigatePayload = payload ?? {};
  const screenPath = screenPaths.get(name);
  // The tabs don't exist while the user is signing in.
  if (!screenPath || !hasReachedTabs()) return;
  const [tab, ...path] = screenPath;
  const { params: tabParams } = createDestination({ path: [tab, ...path], params });
  openRoute(tab, tabParams);
}
