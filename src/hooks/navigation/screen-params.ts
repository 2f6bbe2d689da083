import type { SupportTicket } from '#/api/endpoints/support';
import type { RackCardItem } from '#/components/loyalty/RacksAndCoolersList';
import type { RedeemedReward } from '#/components/loyalty/RewardProductsCatalogueCard';
import type { VideoType } from '#/constants';
import type { RewardItem } from '#/domain/pricing/rewards';
import type { RecordId } from '#/domain/pricing/types';
import type { ActivityContentItem } from '#/hooks/activities/use-activity-surveys';
import type { SearchParams } from '#/hooks/catalogue/use-open-search';
import type { RecoveryStart } from '#/hooks/login/use-forgot-password';
import type { LeaderBoardSection } from '#/screens/activities/games/parameters';
import type { BrowseParams } from '#/screens/catalogue/browse/browse-params';
import type { CategorySelectionParams } from '#/screens/catalogue/classic/CategorySelectionView';
import type { CatalogueParams } from '#/screens/catalogue/classic/use-product-catalogue';
import type { PromotionCatalogueParams } from '#/screens/catalogue/promotions/use-promotion-catalogue';
import type { OrderContentParams } from '#/screens/orders/detail/use-order-content';
import type { PhotoTaskParams } from '#/screens/photo-tasks/use-photo-task';
import type { Beneficiary } from '#/screens/rewards/checkout/beneficiary';
import type { DeliveryParameters, Receiver } from '#/screens/rewards/checkout/use-reward-delivery';
import type { DisplayTarget, ServerGame, StoreExecutionTargetRecord } from '#/state/activity/types';
import type { ContentItem } from '#/state/global/types';
import type { OcelisTask } from '#/state/ocelis/reducer';
import type { PromotionContentEntry } from '#/state/promotion/types';
import type { CustomAddress } from '#/state/user/types';
import type { NotificationRecord } from '#/utils/notifications/notification-record';
import type { AssociatedTarget } from '#/utils/targets/associated';
import type { modalViews, stackViews, stepViews, views } from './routes';

type Values<Table> = Table[keyof Table];

/** The name of a tab at the bottom. */
export type TabName = Values<typeof stackViews>;

/** Whatever can be opened by its name. */
export type ScreenName =
  TabName | Values<typeof views> | Values<typeof stepViews> | Values<typeof modalViews>;

/** The tabs at the top of the order screen and of the catalogue. */
export type CatalogueTab =
  | 'BrowseBrands'
  | 'ProductCatalogue'
  | 'PromotionCatalogue'
  | 'EasyOrderSOContainer'
  | 'YourFavourites';

interface PlaceRewardOrderParams {
  vendorId?: RecordId;
  vendorName?: string;
  receiver?: Receiver;
  beneficiary?: Partial<Beneficiary>;
}

interface ProductPageParams {
  /** The product's `externalId`. */
  productId?: RecordId;
  id?: RecordId;
  permission?: string;
  /** Where the page leads back to, in place of the screen before. */
  onBackClick?: () => void;
  /** The picture or video to begin with. */
  currentIndex?: number;
  parent?: ScreenName;
}

interface VideoParams {
  videoId?: string;
  videoType?: Values<typeof VideoType>;
}

/**
 * What each screen can be told, by its route's name. Those that take nothing aren't listed, and neither
 * are the tabs at the bottom: a screen inside of one is opened by its own name. All of it may be missing,
 * since links and notifications know names only.
 */
export interface ScreenParams {
  // Orders and products
  AllBrandsSection: { routeName?: string };
  Basket: { routeTypeId?: RecordId };
  BrowseCatalog: BrowseParams & { routeName?: string; parentFilterTypeParams?: string };
  Checkout: { isCreditOrderWarning?: boolean };
  CheckoutParent: { isCreditOrderWarning?: boolean };
  /** `id` is that of the order. */
  EasyOrderDetail: { id?: RecordId };
  EasyOrderSOContainer: { fromHome?: boolean; routeTypeId?: RecordId };
  FreeProductCatalogue: { promoId?: RecordId | null };
  /** A store that orders by categories chooses one first, and the choice reads what the tab is told. */
  Order: { screen?: CatalogueTab; params?: CategorySelectionParams & PromotionCatalogueParams };
  OrderContent: OrderContentParams;
  /** The user's permission at the store; a notification opens the history without it. */
  OrderHistory: { permission?: string };
  ProductCatalogue: CatalogueParams;
  ProductCatalogueView: CatalogueParams & {
    /** Tab of the catalogue; `params` are what that tab is told. */
    screen?: CatalogueTab;
    params?: ParamsOf<CatalogueTab>;
    routeTypeName?: string;
    putEasyOrderFirst?: boolean;
    hasSuggestedOrder?: boolean;
  };
  ProductProof: ProductPageParams;
  ProductProofParent: ProductPageParams;
  PromotionCatalogue: PromotionCatalogueParams;
  PromotionDetail: { item?: PromotionContentEntry };
  SearchProduct: SearchParams;

  // The user and their stores
  ForgotPassword: RecoveryStart;
  NotificationModal: {
    notificationItemData?: NotificationRecord;
    /** Says that the notification was tapped outside the app. */
    redirectFrom?: string;
    onCloseModal?: () => void;
  };
  OnBoarding: { redirectedFrom?: string; isDisableBackButton?: boolean };
  StoreSelection: { redirectedFrom?: string };
  Welcome: { logout?: boolean };
  WelcomeVideoPlayer: { videoLink?: string; videoPosterImage?: string };

  // Rewards and points
  AddEditCustomAddress: {
    /** Address to edit; undefined for a new one. */
    address?: Partial<CustomAddress>;
    /** Parameters of the order, which is gone back to. */
    parentParams?: PlaceRewardOrderParams;
  };
  AlternatePhoneNumber: { isEdit?: boolean };
  LoyaltyDetail: { loyaltyId?: number };
  PlaceRewardOrder: PlaceRewardOrderParams;
  RewardDetail: { reward?: RewardItem };
  RewardOrderSummary: DeliveryParameters;
  RewardProductsCatalogue: { rewardProducts?: RedeemedReward[] };
  RewardProof: { reward?: RewardItem };
  AllRewards: { resetToDefault?: boolean };
  RewardsCatalogue: { resetToDefault?: boolean };

  // Targets and tasks
  CoolerShelfDetail: { data?: DisplayTarget };
  ExecutionVisualDetail: PhotoTaskParams & { pushNotification?: boolean };
  HeroSkuDetail: { heroSKUData?: AssociatedTarget };
  MustHavesDetail: { targetId?: RecordId };
  OnboardingTask: {
    taskData?: OcelisTask;
    /** The task has begun: there is nothing to go on to. */
    hideButtons?: boolean;
    /** The page of the task has opened this one. */
    closeBtnLink?: boolean;
  };
  PhotoGuidelines: { taskData?: OcelisTask };
  RacksAndCoolerDetail: { rackItem?: ContentItem };
  RacksAndCoolerDetailView: { rackItem?: ContentItem };
  RacksAndCoolerView: { targetId?: RecordId };
  SellMoreAvailabilityDisplay: { data?: DisplayTarget };
  StoreExecutionDetail: { storeExecutionId?: StoreExecutionTargetRecord['id'] };
  StoreExecutionGuide: { storeExecutionId?: StoreExecutionTargetRecord['id'] };
  StoreExecutionGuideDetails: { storeExecutionId?: StoreExecutionTargetRecord['id'] };
  TargetDetail: { targetId?: RecordId };

  // Activities
  ActivityGameLaunch: { item?: ServerGame };
  ActivityGamesLeaderBoard: { item?: { id: RecordId; logo?: string } };
  ActivityGamesLeaderBoardDetail: { item?: LeaderBoardSection; logo?: string };
  ActivityGamesQuizPointRedemption: { item?: ServerGame; pointsWon?: number };
  ActivityGamesWheelOfFortune: { item?: ServerGame };
  ActivitySellMoreLearnDetail: { item?: ContentItem; isFile?: boolean };
  ActivitySellMoreRacksCooler: {
    /** Index of the picture that is shown first. */
    index?: number;
    images?: readonly RackCardItem[];
    /** Id of the category that the pictures belong to, or `targetType` of the target. */
    id?: string;
    targetType?: string;
    title?: string;
  };
  GameDetails: { callApi?: boolean };
  SellMore: { executionId?: string };
  SurveyWebView: { item?: ActivityContentItem };
  VideoInfo: VideoParams;
  VideoInfoNew: VideoParams;
  /** `videoURL` is the page that plays the video. */
  VideoWebView: { videoId?: string; videoURL?: string };

  // Help and legal documents
  CustomerSupport: { isFromHelpBottomSheet?: boolean };
  CustomerSupportDetail: { item?: SupportTicket };
  Faq: { filter?: string };
  HtmlContent: {
    contentTag?: string;
    /** Asks for the consent to data protection, which only its own document takes. */
    isCheckBoxVisible?: boolean;
    checkBoxValue?: boolean;
    backButtonIconName?: string;
    redirectedFromPrivacyFooter?: boolean;
    redirectedFromRegistrationFirstStep?: boolean;
    onReturn?: (answer: { GDPRPermissionValue: boolean }) => void;
  };
  TermsConditionHtmlContent: {
    contentTag?: string;
    /** The line of the reward order that asks for the consent. */
    index?: number;
    enableAcceptButton?: boolean;
  };
}

type NoParams = Record<string, never>;

type RouteParams = {
  [Name in ScreenName]: Name extends keyof ScreenParams ? ScreenParams[Name] : NoParams;
};

/** What the screen of this name can be told. */
export type ParamsOf<Name extends ScreenName> = RouteParams[Name];

/** A screen's name, alone or with what that screen can be told. */
export type ScreenRequest =
  | { name: ScreenName; params?: undefined }
  | { [Name in ScreenName]: { name: Name; params?: ParamsOf<Name> } }[ScreenName];

/** Opens a screen by its name. */
export type OpenScreen = <Name extends ScreenName>(name: Name, params?: ParamsOf<Name>) => void;

/** What a screen reads of its `route` property; `useScreenParams` does it without one. */
export interface ScreenRoute<Name extends keyof ScreenParams> {
  route: { params?: ScreenParams[Name] };
}
