import type { CatalogueProductRecord } from '#/domain/pricing/types';
import type { NotificationRecord } from '#/utils/notifications/notification-record';
import type { NotificationGroup } from '../global/types';
import type { StoreRecord } from '../store/types';

/**
 * The last result of each search. All searches share `searchText`, which the latest one has set.
 */
export interface SearchState {
  /** The store that this state belongs to. */
  storeId?: string;
  searchedProductList?: CatalogueProductRecord[];
  /** Results of the server's search, or groups with the matches among the loaded notifications. */
  searchedNotificationList?: (NotificationRecord | NotificationGroup)[];
  searchedList?: StoreRecord[];
  searchText?: string;
  /** A phrase picked from a list of recent searches. */
  recentSearchText: string;
}
