/** Status of a store execution's photos. Some responses write "In Progress" with a blank. */
export const storeExecutionStatus = {
  Pending: 'Pending',
  Submitted: 'Submitted',
  Approved: 'Approved',
  Rejected: 'Rejected',
  Completed: 'Completed',
  Initiated: 'Initiated',
  InProgress: 'InProgress',
  In_Progress: 'In Progress',
} as const;

/** How a step of a task with photos is shown. */
export const ocelisStepClass = {
  Completed: 'completed',
  Error: 'error',
} as const;

/** Status of a task with photos of shelves. */
export const OcelisTaskStatus = {
  Pending: 'Pending',
  Initiated: 'Initiated',
  InProgress: 'InProgress',
  Submitted: 'Submitted',
  Approved: 'Approved',
  Rejected: 'Rejected',
} as const;

/** Only the task for a cooler has rules of its own. */
export const OcelisTaskType = {
  CoolerPurity: 'coolerpurity',
} as const;

/** Why Ocelis can't judge a photo. */
export const OcelisImageQualityError = {
  Blurry: 'blurry',
  Overexposed: 'overexposed',
} as const;

/** Ids of the two lists of sample photos: good and bad ones. */
export const StoreExecutionGuideTypes = {
  successGuidelines: 'successGuidelines',
  failureGuidelines: 'failureGuidelines',
} as const;

/** Status of a recommended task (NBA). */
export const TaskStatus = {
  COMPLETED: 'COMPLETED',
  NEW: 'NEW',
  IN_PROGRESS: 'IN PROGRESS',
} as const;

/** Not used by the app. */
export const MUST_HAVE_TARGET_TYPE = {
  PRODUCT_LAYERED: 'product-layered',
} as const;

/** Whether a store can order a reward, can't afford it, or doesn't see it. */
export const RewardStates = {
  ACTIVE: 'active',
  PASSIVE: 'passive',
  HIDDEN: 'hidden',
} as const;

/** The balances that can pay for a reward, where a store has two of them. */
export const ZatcaRewardTypes = {
  LOYALTY: 'loyalty',
  ENGAGEMENT: 'engagement',
  BOTH: 'both',
  NONE: 'none',
} as const;

/** Not used by the app. */
export const RewardClaimedConstants = {
  expire: 'expire',
  expireSoon: 'expireSoon',
} as const;

/** Statuses of the smart-order service, compared in upper case. */
export const brainExecutionStatus = {
  NotStarted: 'NOT_STARTED',
  Initiated: 'INITIATED',
  InProgress: 'IN_PROGRESS',
  Completed: 'COMPLETED',
  Failed: 'FAILED',
  SO_GENERATION_IN_PROGRESS: 'SO_GENERATION_IN_PROGRESS',
  BUDGET_REVISION_IN_PROGRESS: 'BUDGET_REVISION_IN_PROGRESS',
  SO_GENERATION_FAILED: 'SO_GENERATION_FAILED',
  BUDGET_REVISION_FAILED: 'BUDGET_REVISION_FAILED',
} as const;

/** Not used by the app. */
export const OpportunitiesTab = { Targets: 'Targets', Activities: 'Activities' } as const;

/** Sections of the help sheet. */
export const HelpAndSupportOptionType = {
  PlatformWalkThrough: 'platformwalkthrough',
  Faq: 'faq',
  WhatsApp: 'whatsapp',
  ContactUs: 'contactus',
  HelpLineBanner: 'helplinebanner',
  CustomerSupport: 'customerSupport',
} as const;

/**
 * Status of a visit, compared in lower case. The last three sum up several visits: the latest one
 * was missed or without success, and for `lastToLast…` another one follows.
 */
export const VisitStatus = {
  Yes: 'yes',
  No: 'no',
  Pending: 'pending',
  Missed: 'missed',
  Completed: 'completed',
  lastVisitMissed: 'lastvisitmissed',
  lastToLastVisitNo: 'lasttolastvisitno',
  lastToLastVisitMissed: 'lasttolastvisitmissed',
} as const;

/** Types of sell-more sections, as named by the content service. */
export const SellMoreType = {
  Ocelis: 'Ocelis',
  Availability: 'Availability',
  MustHaves: 'MustHaves',
  FirstPositionChallenge: 'FirstPositionChallenge',
  Recommendations: 'Recommendations',
  RacksAndCoolersTarget: 'RacksAndCoolersTarget',
  StoreExecution: 'StoreExecution',
  /** Also a type of target for racks and coolers. */
  CoolerShelfParticipation: 'Cooler Shelf Participation',
} as const;

export const DefaultSellMoreDisplayOrderArr = [
  { id: SellMoreType.Ocelis, displayOrder: 1 },
  { id: SellMoreType.Availability, displayOrder: 2 },
  { id: SellMoreType.MustHaves, displayOrder: 3 },
  { id: SellMoreType.FirstPositionChallenge, displayOrder: 4 },
  { id: SellMoreType.Recommendations, displayOrder: 5 },
  { id: SellMoreType.RacksAndCoolersTarget, displayOrder: 6 },
  { id: SellMoreType.StoreExecution, displayOrder: 7 },
];

/** Types of activities and of entries in the points history. */
export const ActivitySlugTypes = {
  VideoActivity: 'video-activity',
  SurveyActivity: 'survey-activity',
  TransferOut: 'transfer-out',
  TransferIn: 'transfer-in',
  SubtractRewardActivity: 'subtract-reward-activity',
  LuckyGameActivity: 'lucky-game-activity',
  FreeKickGameActivity: 'free-kick-game-activity',
  BackgammonGameActivity: 'backgammon-game-activity',
  AddRewardActivity: 'add-reward-activity',
  pointExpiration: 'point-expiration',
  StoreExecutionOcelis: 'store-execution-ocelis',
  OrderActivity: 'order-activity',
} as const;

export const GamesType = {
  SpinTheWheel: 'spin-the-wheel',
  FreeKick: 'free-kick',
  Backgammon: 'backgammon',
} as const;

export const GameStatus = { Active: 'Active' } as const;

export const GameLeaderBoardType = { Ranking: 'ranking', Prizes: 'prizes' } as const;

/** The screen from which a video was opened. */
export const VideoType = {
  ActivityVideo: 'ActivityVideo',
  ActivitySellMoreKeyTipsLearnVideo: 'ActivitySellMoreKeyTipsLearnVideo',
  AnnouncementVideo: 'AnnouncementVideo',
} as const;

/** The support service uses Spanish in all countries. */
export const CustomerSupportStatus = { OPEN: 'Abierto', CLOSE: 'Cerrado' } as const;

/** Path segments of links in FAQ answers. Some are names of routes. */
export const RedirectionFAQLinks = {
  Target: 'Target',
  RewardsCatalogue: 'RewardsCatalogue',
  PointsBreakdown: 'PointsBreakdown',
  HtmlContent: 'HtmlContent',
  CallCenter: 'CallCenter',
} as const;

/** Reasons for earning or spending points, as named by the servers. */
export const POINTS_TYPE = {
  REDEMPTION: 'reward-points::redeem-points',
  EXPIRATION: 'reward-points::expire-points',
  PURCHASE: 'reward-points::product-purchase',
  WELCOME: 'reward-points::welcome-activity',
} as const;

/** Status of an entry's points. */
export const PointStatus = {
  Earned: 'earned',
  Redeemed: 'redeemed',
  Transferred: 'transferred',
} as const;

/** Types of entries by which the points history can be filtered. */
export const TYPE_FILTERS = {
  ALL: 'all',
  ACTIVITY: 'activity',
  REDEMPTION: 'redemption',
  TARGET: 'target',
} as const;

/** Entries on a page of the points or reward history; `newBreakdownbatchSize` in the new design. */
export const breakdownbatchSize = 20;
export const newBreakdownbatchSize = 24;

/** Groups of the points history. */
export const POINTS_BREAKDOWN_CATEGORY_TYPE = {
  ACTIVITY: 'activity_points',
  TARGET: 'target_points',
  PURCHASE: 'purchase_points',
} as const;
