import type { TranslationTable, Version } from '#/types/common';
import type {
  ContentItem,
  NotificationGroup,
  NotificationMetadata,
  NotificationResponse,
  RemoteConfigEntry,
} from '#/types/content';
import type { PromotionContentEntry } from '#/types/promotions';

export interface LoadedLocales {
  translation: string[];
  contentData: string[];
  contentDataWithToken: string[];
}

/** Data that the whole app shares, loaded from the content services. Saved. */
export interface GlobalState {
  /** The store that the loaded content, notifications and promotions belong to. */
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
  /** The classic design stores the whole last response here. */
  notificationFilteredData: NotificationGroup[] | NotificationResponse;
  isNotificationFilterApplied: boolean;
  promotionsContent: { data?: PromotionContentEntry[] };
  promotionsContentDataLoaded: boolean;
}
