import { color } from '#/components/kit/theme/colors';
import { type AppImageId, AppImagesId } from '#/constants';
import { createDestination, type Destination } from '#/hooks/navigation/destinations';
import { stackViews, views } from '#/hooks/navigation/routes';
import { NOTIFICATION_LANDING_PAGE, NOTIFICATION_TYPE } from '#/hooks/notifications/kinds';
import type { TranslationResult } from '#/i18n/translation';
import type { NotificationRecord } from '#/utils/notifications/notification-record';

/** How a notification is shown, and where its button leads. */
interface Look {
  image?: AppImageId;
  buttonTitle: keyof TranslationResult['NotificationTranslation'];
  backgroundColor: string;
  path: readonly string[];
}

/** What the same notification looks different by. */
export interface Reader {
  isMexico: boolean;
  isNewDesign: boolean;
  isDesignVersion1: boolean;
  hasSeveralStores: boolean;
}

const inOrder = (name: string) => [views.MainTab, stackViews.orderTab, views.order, name];
const inRewards = (name: string) => [views.MainTab, stackViews.rewardsTab, views.rewards, name];
const inOpportunities = (name: string) => [
  views.MainTab,
  stackViews.opportunitiesTab,
  views.OpportunitiesView,
  name,
];
const home = [views.MainTab, stackViews.homeTab];
const allProducts = inOrder(views.browseBrands);
const promotions = inOrder(views.promotionCatalogue);
const targets = inRewards(views.target);
const allRewards = inRewards(views.rewardsCatalogue);

const account = { image: AppImagesId.PMPushImage, backgroundColor: color._f2f8fd } as const;
const order = { image: AppImagesId.DOPushImage, backgroundColor: color._FFFCED } as const;
const loyalty = { image: AppImagesId.CEPushImage, backgroundColor: color._F7F2FD } as const;

const unknownType: Look = {
  ...account,
  buttonTitle: 'Notification_authentication_button_label',
  path: home,
};
const orderStatus: Look = {
  ...order,
  buttonTitle: 'Notification_order_history',
  path: [views.orderHistory],
};
const orderReminder: Look = {
  ...order,
  buttonTitle: 'Notification_ProductCatalouge_Title',
  path: allProducts,
};
const target: Look = {
  ...loyalty,
  buttonTitle: 'Notification_target_upload_CTA_button_label',
  path: targets,
};
const points: Look = { ...loyalty, buttonTitle: 'Notification_goto_rewards', path: allRewards };

const types = NOTIFICATION_TYPE;

const looks: Partial<Record<string, Look | ((reader: Reader) => Look)>> = {
  [types.CE]: {
    image: AppImagesId.CEPushImage,
    buttonTitle: 'Notification_Header_Text',
    backgroundColor: color._Tinted_Purple,
    path: [views.yourRewardsView],
  },
  [types.DO]: { ...orderStatus, path: allProducts },
  [types.OrderInProgress]: orderStatus,
  [types.OrderDelivered]: orderStatus,
  [types.OrderPartiallyDelivered]: orderStatus,
  [types.OrderRejection]: orderStatus,
  [types.OrderCancellation]: orderStatus,
  // It doesn't say for which of the stores the order was.
  [types.ProductReplacement]: ({ hasSeveralStores }) =>
    hasSeveralStores
      ? { ...order, buttonTitle: 'Notification_HomePage_Title', path: home }
      : { ...orderStatus, buttonTitle: 'Notification_OrderHistory_Title' },
  [types.OrderReminder]: orderReminder,
  [types.OrderReminderSnack]: orderReminder,
  [types.OrderReminderBeverage]: orderReminder,
  [types.TargetUpload]: target,
  [types.TargetReminder]: target,
  [types.TargetAchieved]: ({ isMexico }) =>
    isMexico
      ? points
      : {
          ...points,
          image: AppImagesId.RedeemRewardsImage,
          backgroundColor: color._Tinted_Purple,
        },
  [types.NewPromotion]: {
    ...order,
    buttonTitle: 'Notification_goto_promotions',
    path: promotions,
  },
  [types.NonActiveUser]: {
    ...unknownType,
    backgroundColor: color._F7F2FD,
    path: [views.login],
  },
  [types.CustomerSupportOpened]: {
    ...unknownType,
    buttonTitle: 'Notification_CheckYourStatus_Button_Title',
  },
  [types.CustomerSupportClosed]: {
    ...unknownType,
    buttonTitle: 'Notification_Customer_rate_order',
  },
  [types.PointsExpiry]: {
    ...loyalty,
    buttonTitle: 'Notification_points_expiry',
    path: [views.pointsBreakdown],
  },
  [types.PointsExpiringNotification]: points,
  [types.OcelisTargetCompletion]: {
    buttonTitle: 'SettingNotification_Notification_Ocelis_Button',
    backgroundColor: color._F7F2FD,
    path: [views.executionVisualDetailView],
  },
  // Some senders put the page where the type belongs.
  [NOTIFICATION_LANDING_PAGE.OrderHistory]: { ...unknownType, path: [views.orderHistory] },
};

type Page = Pick<Look, 'buttonTitle' | 'path'>;

const homePage: Page = { buttonTitle: 'Notification_HomePage_Title', path: home };

const pages = NOTIFICATION_LANDING_PAGE;

const landingPages: Partial<Record<string, Page | ((reader: Reader) => Page)>> = {
  [pages.Targets]: ({ isNewDesign }) => ({
    buttonTitle: 'Notification_Targets_Title',
    path: isNewDesign ? inOpportunities(views.TargetView) : targets,
  }),
  [pages.RewardsCatalogue]: {
    buttonTitle: 'Notification_RewardsCatalouge_Title',
    path: allRewards,
  },
  [pages.Activities]: ({ isDesignVersion1 }) => ({
    buttonTitle: 'Notification_Activity_Title',
    path: isDesignVersion1
      ? [views.MainTab, stackViews.activityTab, views.activity]
      : inOpportunities(views.ActivitiesView),
  }),
  [pages.ProductCatalogue]: {
    buttonTitle: 'Notification_ProductCatalouge_Title',
    path: allProducts,
  },
  [pages.PromotionPage]: { buttonTitle: 'Notification_PromotionPage_Title', path: promotions },
  [pages.PointsBreakdown]: {
    buttonTitle: 'RewardView_breakdown_header_title',
    path: [views.pointsBreakdown],
  },
  [pages.OrderHistory]: {
    buttonTitle: 'Notification_OrderHistory_Title',
    path: [views.orderHistory],
  },
};

function pick<Entry extends object>(
  table: Partial<Record<string, Entry | ((reader: Reader) => Entry)>>,
  name: string,
  reader: Reader,
): Entry | undefined {
  const entry = Object.hasOwn(table, name) ? table[name] : undefined;
  return typeof entry === 'function' ? entry(reader) : entry;
}

/** Written by somebody, and about any page. */
const manualTypes: readonly string[] = [types.ManualPush, types.CCTManualPush];

type Notification = Pick<NotificationRecord, 'type' | 'landingPage' | 'executionId'>;

export function getNotificationLook({ type, landingPage }: Notification, reader: Reader): Look {
  if (!manualTypes.includes(type)) return pick(looks, type, reader) ?? unknownType;
  const page = pick(landingPages, landingPage, reader) ?? homePage;
  return { ...account, image: AppImagesId.ManualPushImage, ...page };
}

export function getNotificationDestination(
  notification: Notification,
  reader: Reader,
): Destination {
  const { path } = getNotificationLook(notification, reader);
  const isPhotoTask = notification.type === types.OcelisTargetCompletion;
  const params = { executionId: notification.executionId ?? null, pushNotification: true };
  return createDestination({ path, params: isPhotoTask ? params : undefined });
}
