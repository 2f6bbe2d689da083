import { RequestLimit, Sorting } from '#/constants';

/** Types of notifications, as sent by the servers. */
export const NOTIFICATION_TYPE = {
  PM: 'Profile Management',
  DO: 'Digital Ordering',
  CE: 'Customer Engagement',
  OrderInProgress: 'Order In Progress',
  OrderCancellation: 'Order Cancellation',
  TargetUpload: 'Target Upload',
  TargetAchieved: 'Target Achieved',
  TargetReminder: 'Target Reminder',
  OrderDelivered: 'Order Delivered',
  OrderRejection: 'Order Rejection',
  OrderPartiallyDelivered: 'Order Partially Delivered',
  OrderReminder: 'Order Reminder',
  OrderReminderSnack: 'Order Reminder Snack',
  OrderReminderBeverage: 'Order Reminder Beverage',
  ManualPush: 'Manual Push',
  NewPromotion: 'New Promotion',
  CustomerSupportOpened: 'Customer Support Opened',
  PointsExpiry: 'Points Expiry',
  NonActiveUser: 'Non Active User',
  CustomerSupportClosed: 'Customer Support Closed',
  NonActiveUsers: 'Non Active Users',
  PointsExpiringNotification: 'Points expiring notification',
  ProductReplacement: 'Product Replacement',
  OcelisTargetCompletion: 'Ocelis Target Completion',
  CCTManualPush: 'PUSH',
} as const;

/** Screens that a manually sent push notification can open. */
export const NOTIFICATION_LANDING_PAGE = {
  Homepage: 'Homepage',
  Targets: 'Targets',
  RewardsCatalogue: 'Rewards Catalogue',
  Activities: 'Activities',
  ProductCatalogue: 'Product Catalogue',
  PromotionPage: 'Promotion Page',
  CheckYourStatus: 'Check Your Status',
  OrderHistory: 'Order History',
  PointsBreakdown: 'Your Points Breakdown',
} as const;

export const NOTIFICATION_STATE = { ALL: 'all', READ: 'read', UNREAD: 'unread' } as const;

/** The first page of the list. */
export const defaultRequest = {
  type: NOTIFICATION_STATE.ALL,
  offset: 0,
  order: Sorting.DESC,
  limit: RequestLimit,
} as const;
