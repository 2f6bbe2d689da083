import type { NotificationRecord } from '#/utils/notifications/notification-record';
import type { PromotionContentEntry } from '../promotion/types';

/** Language code ("en", "pl_PL") to text. */
export type LocalisedText = Record<string, string>;

/** Text key to its wording in every language loaded so far. */
export type TranslationTable = Record<string, LocalisedText>;

/** A document to download. */
export interface ContentAttachment {
  attachmentUrl?: string;
  attachmentImage?: string;
  attachmentInfo?: { title?: LocalisedText };
}

export interface ContentPicture {
  id?: string;
  image?: string;
  imageText?: LocalisedText;
  /** The place that the picture is for. Services write it in two ways. */
  imageType?: string;
  ImageType?: string;
}

/** One entry of the content service; what is not named here is carried untouched. */
export interface ContentItem {
  id: string;
  tags?: string[];
  title?: LocalisedText;
  content?: LocalisedText | string;
  /** The HTML body. */
  contentWithTags?: LocalisedText | string;
  version_number?: string | number;
  url?: string;
  /** Text of the button that opens `url`. */
  videoButtonText?: LocalisedText;
  /** The line above the text. */
  excerpt?: LocalisedText;
  images?: ContentPicture[];
  videos?: {
    id?: string;
    video?: string;
    videoText?: LocalisedText;
    metaData?: { posterImage?: string };
  }[];
  attachment?: ContentAttachment[];
  /** Colours of the banner. */
  parameters?: { key: string; value: string }[];
  /** The item's place among others; items without one come last. */
  displayOrder?: number | null;
  /** What a press on a banner opens. */
  landingPage?: string;
  [field: string]: unknown;
}

/** One entry of the remote configuration list. Only entries whose `uid` is a text count. */
export interface RemoteConfigEntry {
  uid: string;
  enable: unknown;
}

export interface NotificationGroup {
  date: string;
  data: NotificationRecord[];
}

export interface NotificationMetadata {
  /** Number of notifications on all pages. */
  totalCount?: number;
  unreadCount?: number;
  multiStores?: Record<string, { unreadCount?: number }>;
  [field: string]: unknown;
}

/** What one response of the notification service brings. */
export interface NotificationResponse {
  metadata: NotificationMetadata;
  notificationListArr: NotificationGroup[];
  multiStores?: NotificationMetadata['multiStores'];
  /** Whether this is a further page, to be put behind those held. */
  isLoadMore?: boolean;
  isNewDesignEnabled?: boolean;
  markRead?: boolean;
}

export type Version = string | number;

export interface LoadedLocales {
  translation: string[];
  contentData: string[];
  contentDataWithToken: string[];
}

/** What the whole app shares and the content services provide. Saved with the Redux store. */
export interface GlobalState {
  /** The store whose content, notifications and promotions are held. */
  storeId?: string;
  loading: boolean;
  currentLanguage?: string;
  translation: TranslationTable;
  translationVersion?: Version;
  isTranslationTimedOut: boolean;
  locales: LoadedLocales;
  contentData: ContentItem[];
  contentDataVersion?: Version;
  isContentTimedOut: boolean;
  contentDataWithToken: ContentItem[];
  metaDataContent?: { activities?: boolean; [field: string]: unknown };
  htmlContentData: ContentItem[];
  featureFlags: RemoteConfigEntry[];
  isFeatureFlagsTimedOut: boolean;
  isFeatureFlagApiDown: boolean;
  growthBookFeatureFlags: Record<string, unknown>;
  growthBookVersion?: Version;
  isGrowthBookFeatureFlagsTimedOut: boolean;
  notificationData: NotificationGroup[];
  unreadNotificationCount: number;
  bellNotificationCount: number;
  metadataNotification: NotificationMetadata;
  multiStoresNotificationData: Record<string, { unreadCount?: number }>;
  /** The classic design keeps the whole last response here. */
  notificationFilteredData: NotificationGroup[] | NotificationResponse;
  isNotificationFilterApplied: boolean;
  promotionsContent: { data?: PromotionContentEntry[] };
  promotionsContentDataLoaded: boolean;
}
