import type { NotificationGroup, NotificationRecord } from '#/types/content';
import type { CatalogueProductRecord } from '#/types/products';
import type { StoreRecord } from '#/types/stores';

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
