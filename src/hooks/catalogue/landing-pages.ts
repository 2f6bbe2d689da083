import { stackViews, views } from '#/hooks/navigation/routes';
import type { CatalogueTab, ScreenName } from '#/hooks/navigation/screen-params';

// A promotion's content names the page that it opens: "order-section_all-products".

const pages: Readonly<Record<string, ScreenName | undefined>> = {
  'order-section': stackViews.orderTab,
  'basket-section': stackViews.basketTab,
  'activities-section': stackViews.activityTab,
  'account-page': views.account,
};

const orderTabs: Readonly<Record<string, CatalogueTab | undefined>> = {
  'all-products': views.productCatalogue,
  'promotions-for-you': views.promotionCatalogue,
  'previous-order': views.easyOrderSOContainer,
  'your-favourite': views.yourFavourites,
};

const tabs: Readonly<Record<string, ScreenName | undefined>> = {
  ...orderTabs,
  'sell-more': views.sellMore,
  games: views.games,
  videos: views.videos,
  surveys: views.surveys,
  'your-orders': views.orderHistory,
  'your-points-breakdown': views.pointsBreakdown,
  'your-rewards': views.yourRewardsView,
};

/** Returns the tab for the first part of a landing page, which must be in lower case. */
export const getPageFromPromotionAPILandingPage = (page: string): ScreenName =>
  pages[page] ?? stackViews.orderTab;

/** Returns the screen for the second part of a landing page. */
export const getInitialTab = (tab: string): ScreenName => tabs[tab.toLowerCase()] ?? views.basket;

/**
 * Returns the tab of the catalogue for the second part of a landing page. The catalogue has no other
 * screens, such as the basket, so for them it shows the products of the promotion.
 */
export const getOrderTab = (tab: string): CatalogueTab =>
  orderTabs[tab.toLowerCase()] ?? views.promotionCatalogue;
