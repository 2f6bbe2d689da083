import type { NavigationAction } from '@react-navigation/native';
import { isInside } from '#/hooks/navigation/container';
import { createDestination } from '#/hooks/navigation/destinations';
import { openRoute } from '#/hooks/navigation/navigation';
import { stackViews, views } from '#/hooks/navigation/routes';

const { homeTab, orderTab, opportunitiesTab, activityTab, rewardsTab, basketTab } = stackViews;

type Place = readonly [tab: string, ...screens: string[]];

const inTab = (tab: string, names: string[]): [string, Place][] =>
  names.map((name) => [name, [tab, name]]);
const inTopTabs = (tab: string, screen: string, names: string[]): [string, Place][] =>
  names.map((name) => [name, [tab, screen, name]]);

/** Where the screens inside the tabs stand. Of a screen in several tabs the last place counts. */
export const places = new Map<string, Place>([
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
  // Links still know these two by the names that they had as tabs of the rewards.
  [views.rewardsCatalogue, [rewardsTab, views.rewards, views.AllRewards]],
  [views.target, [opportunitiesTab, views.OpportunitiesView, views.TargetView]],
]);

interface NavigatePayload {
  name?: string;
  params?: object;
}

/** Opens a screen that no navigator around the caller has: it stands inside one of the tabs. */
export function openInTab({ payload }: Readonly<NavigationAction>): void {
  const { name = '', params }: NavigatePayload = payload ?? {};
  const place = places.get(name);
  // Users who are still signing in have no tabs.
  if (!place || !isInside()) return;
  const [tab, ...path] = place;
  const { params: tabParams } = createDestination({ path: [tab, ...path], params });
  openRoute(tab, tabParams);
}
