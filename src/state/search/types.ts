import type { CatalogueProductRecord } from '#/domain/pricing/types';
import type { NotificationRecord } from '#/utils/notifications/notification-record';
import type { NotificationGroup } from '../global/types';
import type { StoreRecord } from '../store/types';

/** The last result of each search. They share the phrase: whichever ran last has set it. */
export interface SearchState {
  /** The store that all of this belongs to. */
  storeId?: string;
  searchedProductList?: CatalogueProductRecord[];
  /** Records of the server's search, or groups with the matches among those on the device. */
  searchedNotificationList?: (NotificationRecord | NotificationGroup)[];
  searchedList?: StoreRecord[];
  searchText?: string;
  /** A phrase picked from a list of recent searches. */
  recentSearchText: string;
}
