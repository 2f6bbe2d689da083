import type { ScreenName, TabName } from './screen-params';

/** Route names of the screens between the start and the tabs. `views` contains these names too. */
export const sessionViews = {
  splash: 'Splash',
  welcome: 'Welcome',
  login: 'Login',
  registration: 'Registration',
  storeSelection: 'StoreSelection',
  loginTermsAndCondition: 'LoginTermsAndCondition',
  OnBoarding: 'OnBoarding',
  welcomePoints: 'WelcomePoints',
  MainTab: 'MainTab',
} as const;

/** Route names of the bottom tabs. */
export const stackViews = {
  homeTab: 'HomeTab',
  activityTab: 'ActivityTab',
  rewardsTab: 'RewardsTab',
  orderTab: 'OrderTab',
  basketTab: 'BasketTab',
  /** The tab for targets; for stores without `activityTab` also for activities. */
  opportunitiesTab: 'OpportunitiesTab',
} as const;

/** Route names of pop-ups that are routes. */
export const modalViews = {
  notificationModalView: 'NotificationModal',
  welcomeDiscountModalPopup: 'WelcomeDiscountModal',
  showTimeoutErrorPopUp: 'TimeoutErrorModal',
  loginPointsModalPopup: 'LoginPointsModal',
  updateAppModalPopup: 'UpdateAppModal',
  noInternetModalPopup: 'NoInternetModal',
  accountClosureModalView: 'AccountClosureModal',
} as const;

/** Route names of the screens. Some are also used by links from outside. */
export const views = {
  ...sessionViews,
  aboutVelmira: 'AboutVelmira',
  account: 'Account',
  activeRequestCustomerSupportTab: 'ActiveRequestCustomerSupportTab',
  /** The activities beside the targets, for stores without a tab for them. */
  ActivitiesView: 'ActivitiesView',
  /** The classic page of the activities tab; `activityView` is that of the new design. */
  activity: 'Activity',
  activityGameLaunch: 'ActivityGameLaunch',
  activityGamesLeaderBoard: 'ActivityGamesLeaderBoard',
  activityGamesLeaderBoardDetail: 'ActivityGamesLeaderBoardDetail',
  activityGamesQuizPointRedemption: 'ActivityGamesQuizPointRedemption',
  activityGamesWheelOfFortune: 'ActivityGamesWheelOfFortune',
  activitySellMoreLearnDetail: 'ActivitySellMoreLearnDetail',
  activitySellMoreRacksCooler: 'ActivitySellMoreRacksCooler',
  activityView: 'ActivityView',
  addEditCustomAddress: 'AddEditCustomAddress',
  addStoreView: 'AddStore',
  AllBrandsSectionView: 'AllBrandsSection',
  AllRewards: 'AllRewards',
  basket: 'Basket',
  browseBrands: 'BrowseBrands',
  /** The products page of the new design. */
  BrowseCatalogView: 'BrowseCatalog',
  campaignTargetProducts: 'CampaignTargetProducts',
  changeEmail: 'ChangeEmail',
  changePassword: 'ChangePassword',
  checkout: 'Checkout',
  /** `checkout` over the tabs, where the basket opens it. */
  checkoutParent: 'CheckoutParent',
  checkoutTermsConditionHtmlContent: 'CheckoutTermsConditionHtmlContent',
  closedRequestCustomerSupportTab: 'ClosedRequestCustomerSupportTab',
  coolerShelfDetailView: 'CoolerShelfDetail',
  /** The form for a new request; `customerSupport` lists them. */
  customerService: 'CustomerService',
  customerSupport: 'CustomerSupport',
  customerSupportDetail: 'CustomerSupportDetail',
  depositsCatalogueView: 'DepositsCatalogue',
  easyOrderDetail: 'EasyOrderDetail',
  easyOrders: 'EasyOrders',
  /** The catalogue's tab for easy orders; `easyOrders` is a page with earlier orders. */
  easyOrderSOContainer: 'EasyOrderSOContainer',
  editProfile: 'MyProfile',
  executionVisualDetailView: 'ExecutionVisualDetail',
  faq: 'Faq',
  firstPositionView: 'FirstPosition',
  forgotPassword: 'ForgotPassword',
  freeProductCatalogueView: 'FreeProductCatalogue',
  gameDetailsView: 'GameDetails',
  games: 'Games',
  heroSkuDetail: 'HeroSkuDetail',
  home: 'Home',
  htmlContent: 'HtmlContent',
  KeyTipsView: 'KeyTips',
  legalPolicy: 'LegalPolicy',
  loyaltyDetail: 'LoyaltyDetail',
  mustHavesDetailView: 'MustHavesDetail',
  myStores: 'MyStore',
  NBATaskDetailsView: 'NBATaskDetails',
  /** The first page of the order tab, with brands and categories. */
  NewProductCatalogView: 'NewProductCatalog',
  newsAndAnnouncementsView: 'NewsAndAnnouncements',
  notificationList: 'NotificationList',
  offers: 'Offers',
  onboardingTaskView: 'OnboardingTask',
  OpportunitiesView: 'Opportunities',
  order: 'Order',
  orderHistory: 'OrderHistory',
  phoneNumberUpdateView: 'PhoneNumberUpdate',
  photoGuidelinesView: 'PhotoGuidelines',
  placeRewardOrder: 'PlaceRewardOrder',
  pointsBreakdown: 'PointsBreakdown',
  /** The tab with all products. */
  productCatalogue: 'ProductCatalogue',
  /** The catalogue of one category, with `productCatalogue` among its tabs. */
  productCatalogueView: 'ProductCatalogueView',
  productProof: 'ProductProof',
  /** `productProof` over the tabs, where cards open it. */
  productProofParent: 'ProductProofParent',
  promotionCatalogue: 'PromotionCatalogue',
  promotionDetailView: 'PromotionDetail',
  promotionListView: 'PromotionList',
  racksAndCooler: 'RacksAndCooler',
  /** Like `racksAndCooler`, inside the tab for targets. */
  racksAndCoolerCatalogueView: 'RacksAndCoolerCatalogue',
  racksAndCoolerDetail: 'RacksAndCoolerDetail',
  /** `racksAndCoolerDetail` inside the tab for targets. */
  RacksAndCoolerDetailView: 'RacksAndCoolerDetailView',
  /** One target for racks or coolers. */
  racksAndCoolerView: 'RacksAndCoolerView',
  returnProductCatalogueView: 'ReturnProductCatalogue',
  rewardDetailView: 'RewardDetail',
  rewardOrderSummary: 'RewardOrderSummary',
  rewardProductsCatalogueView: 'RewardProductsCatalogue',
  rewardProof: 'RewardProof',
  rewards: 'Rewards',
  /** Older name of `AllRewards`. */
  rewardsCatalogue: 'RewardsCatalogue',
  /** `yourRewardsView` of the new design. */
  RewardsClaimedView: 'RewardsClaimed',
  searchProduct: 'SearchProduct',
  searchStore: 'SearchStore',
  sellMore: 'SellMore',
  sellMoreAvailabilityDisplay: 'SellMoreAvailabilityDisplay',
  sellMoreLearn: 'SellMoreLearn',
  settingNotification: 'Notification',
  storeExecutionDetail: 'StoreExecutionDetail',
  /** The second page of `storeExecutionGuide`. */
  storeExecutionGuideDetails: 'StoreExecutionGuideDetails',
  surveyDetailsView: 'SurveyDetails',
  surveys: 'Surveys',
  surveyWebView: 'SurveyWebView',
  /** Older name of `TargetView`. */
  target: 'Target',
  targetDetailView: 'TargetDetail',
  TargetView: 'TargetView',
  termsConditionHtmlContent: 'TermsConditionHtmlContent',
  TransferPointsView: 'TransferPoints',
  unsavedModalView: 'UnsavedModal',
  userFeedback: 'UserFeedback',
  videoDetailsView: 'VideoDetails',
  videoInfo: 'VideoInfo',
  /** `videoInfo` of the new design. */
  videoInfoNew: 'VideoInfoNew',
  videos: 'Videos',
  videoWebView: 'VideoWebView',
  welcomeVideoPlayer: 'WelcomeVideoPlayer',
  yourFavourites: 'YourFavourites',
  yourRewardsView: 'YourRewardsView',
} as const;

/** Screens that are steps of a longer flow: only the screen before opens them. */
export const stepViews = {
  verifyRecoveryCode: 'VerifyRecoveryCode',
  resetPassword: 'ResetPassword',
  allStores: 'AllStores',
  searchNotification: 'SearchNotification',
  alternatePhoneNumber: 'AlternatePhoneNumber',
  rewardBeneficiary: 'RewardBeneficiary',
  firstPositionChallenge: 'FirstPositionChallenge',
  storeExecutionGuide: 'StoreExecutionGuide',
  rackPhoto: 'RackPhoto',
  orderContent: 'OrderContent',
  targetProducts: 'TargetProducts',
} as const;

interface TabStart {
  /** Screen that opens on a press of the tab, regardless of where the user was in it. */
  firstScreen: ScreenName;
  /** Screen whose timer also measures the opening of the tab, unless that is `firstScreen`. */
  timedAs?: ScreenName;
}

/** Navigation settings of the tabs. Their icons and titles are in `app/navigators/tabs.ts`. */
export const tabStarts: Readonly<Partial<Record<string, TabStart>>> = {
  [stackViews.homeTab]: { firstScreen: views.home },
  [stackViews.orderTab]: { firstScreen: views.NewProductCatalogView, timedAs: views.order },
  // This tab keeps its current screen.
  [stackViews.opportunitiesTab]: undefined,
  [stackViews.activityTab]: { firstScreen: views.activity },
  [stackViews.rewardsTab]: { firstScreen: views.rewards },
  [stackViews.basketTab]: { firstScreen: views.basket },
} satisfies Record<TabName, TabStart | undefined>;
