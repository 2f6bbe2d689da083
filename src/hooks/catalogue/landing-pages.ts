import { stackViews, views } from '#/hooks/navigation/routes';

const pages: Readonly<Record<string, string | undefined>> = {
  'order-section': stackViews.orderTab,
  'basket-section': stackViews.basketTab,
  'activities-section': stackViews.activityTab,
  'account-page': views.account,
};

const tabs: Readonly<Record<string, string | undefined>> = {
  'all-products': views.productCatalogue,
  'promotions-for-you': views.promotionCatalogue,
  'previous-order': views.easyOrderSOContainer,
  'your-favourite': views.yourFavourites,
  'sell-more': views.sellMore,
  games: views.games,
  videos: views.videos,
  surveys: views.surveys,
  'your-orders': views.orderHistory,
  'your-points-breakdown': views.pointsBreakdown,
  'your-rewards': views.yourRewardsView,
};

/** The tab that the first part of a landing page names, in lower case. */
export const getPageFromPromotionAPILandingPage = (page: string): string =>
  pages[page] ?? stackViews.orderTab;

/** The screen that its second part names. */
export const getInitialTab = (tab: string): string => tabs[tab.toLowerCase()] ?? views.basket;
