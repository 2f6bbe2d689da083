import { Banner_LANDING_PAGE as pages } from '#/constants';
import { views } from '#/hooks/navigation/routes';
import type { ScreenName, ScreenRequest } from '#/hooks/navigation/screen-params';

type LandingPage = (typeof pages)[keyof typeof pages];

/** The screen of each page that a banner can name. */
const screens: Record<LandingPage, ScreenName> = {
  [pages.OrderAllProductsPage]: views.browseBrands,
  [pages.OrderPromotionsForYouPage]: views.promotionCatalogue,
  [pages.OrderYourFavouritePage]: views.yourFavourites,
  [pages.OrderPreviousOrderPage]: views.easyOrderSOContainer,
  [pages.ActivitySellMorepage]: views.sellMore,
  [pages.ActivityGamespage]: views.games,
  [pages.ActivityVideospage]: views.videos,
  [pages.ActivitySurveyspage]: views.surveys,
  [pages.BasketRewardSectionPage]: views.basket,
  [pages.BasketTargetPage]: views.TargetView,
  [pages.BasketRewardCataloguePage]: views.AllRewards,
  [pages.AccountYourOrderPage]: views.orderHistory,
  [pages.AccountPointsBreakdownPage]: views.pointsBreakdown,
  [pages.AccountsYourRewardsPage]: views.yourRewardsView,
  [pages.ProductCatalogue]: views.browseBrands,
  [pages.Promotions]: views.promotionCatalogue,
  [pages.OpportunityTargetTab]: views.TargetView,
  [pages.OpportunityActivityTab]: views.ActivitiesView,
  [pages.RewardsCatalogue]: views.AllRewards,
  [pages.ActivityTabGames]: views.games,
  [pages.ActivityTabVideos]: views.videos,
  [pages.ActivityTabSurveys]: views.surveys,
  [pages.AccountPageYourProfile]: views.editProfile,
  [pages.AccountPageYourStores]: views.myStores,
  [pages.AccountPageRewardsClaimed]: views.yourRewardsView,
  [pages.AccounPagePointsBreakdown]: views.pointsBreakdown,
};

const isLandingPage = (page: string): page is LandingPage => Object.hasOwn(screens, page);

interface Options {
  isNewDesign: boolean;
  storeType: string | undefined;
}

/** Returns where a banner leads; undefined if it names a page that this version doesn't know. */
export function getBannerDestination(
  page: string,
  { isNewDesign, storeType }: Options,
): ScreenRequest | undefined {
  if (!isLandingPage(page)) return undefined;
  if (page === pages.AccountPageRewardsClaimed && isNewDesign) {
    return { name: views.RewardsClaimedView };
  }
  if (page === pages.AccountYourOrderPage) {
    return { name: views.orderHistory, params: { permission: storeType } };
  }
  if (page === pages.OrderPreviousOrderPage) {
    // If orders are created from photos, this tab starts with a button to take some.
    return { name: views.easyOrderSOContainer, params: { fromHome: true } };
  }
  return { name: screens[page] };
}
