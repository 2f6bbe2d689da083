import { Banner_LANDING_PAGE as pages } from '#/constants';
import { createDestination, type Destination } from '#/hooks/navigation/destinations';
import { stackViews, views } from '#/hooks/navigation/routes';

const inOrder = (name: string) => [views.MainTab, stackViews.orderTab, views.order, name];
const inActivity = (name: string) => [views.MainTab, stackViews.activityTab, views.activity, name];
const inOpportunities = (name: string) => [
  views.MainTab,
  stackViews.opportunitiesTab,
  views.OpportunitiesView,
  name,
];
const basket = [views.MainTab, stackViews.basketTab, views.basket];
const rewards = [views.MainTab, stackViews.rewardsTab, views.rewards, views.rewardsCatalogue];

type LandingPage = (typeof pages)[keyof typeof pages];

/** The way to each page that a banner can name. */
const paths: Record<LandingPage, readonly string[]> = {
  [pages.OrderAllProductsPage]: inOrder(views.productCatalogue),
  [pages.OrderPromotionsForYouPage]: inOrder(views.promotionCatalogue),
  [pages.OrderYourFavouritePage]: inOrder(views.yourFavourites),
  [pages.OrderPreviousOrderPage]: inOrder(views.easyOrderSOContainer),
  [pages.ActivitySellMorepage]: inActivity(views.sellMore),
  [pages.ActivityGamespage]: inActivity(views.games),
  [pages.ActivityVideospage]: inActivity(views.videos),
  [pages.ActivitySurveyspage]: inActivity(views.surveys),
  [pages.BasketRewardSectionPage]: basket,
  [pages.BasketTargetPage]: inOpportunities(views.TargetView),
  [pages.BasketRewardCataloguePage]: rewards,
  [pages.AccountYourOrderPage]: [views.orderHistory],
  [pages.AccountPointsBreakdownPage]: [views.pointsBreakdown],
  [pages.AccountsYourRewardsPage]: [views.yourRewardsView],
  [pages.ProductCatalogue]: inOrder(views.productCatalogue),
  [pages.Promotions]: inOrder(views.promotionCatalogue),
  [pages.OpportunityTargetTab]: inOpportunities(views.TargetView),
  [pages.OpportunityActivityTab]: inOpportunities(views.ActivitiesView),
  [pages.RewardsCatalogue]: rewards,
  [pages.ActivityTabGames]: inActivity(views.games),
  [pages.ActivityTabVideos]: inActivity(views.videos),
  [pages.ActivityTabSurveys]: inActivity(views.surveys),
  [pages.AccountPageYourProfile]: [views.editProfile],
  [pages.AccountPageYourStores]: [views.myStores],
  [pages.AccountPageRewardsClaimed]: [views.yourRewardsView],
  [pages.AccounPagePointsBreakdown]: [views.pointsBreakdown],
};

const isLandingPage = (page: string): page is LandingPage => Object.hasOwn(paths, page);

interface Reader {
  isNewDesign: boolean;
  storeType: string | undefined;
}

/** Where a banner leads; nowhere when it names a page that this version doesn't know. */
export function getBannerDestination(
  page: string,
  { isNewDesign, storeType }: Reader,
): Destination | undefined {
  if (!isLandingPage(page)) return undefined;
  if (page === pages.AccountPageRewardsClaimed && isNewDesign) {
    return { name: views.RewardsClaimedView };
  }
  const params = page === pages.AccountYourOrderPage ? { permission: storeType } : undefined;
  return createDestination({ path: paths[page], params });
}
