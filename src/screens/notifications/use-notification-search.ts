import { getRemoteFlags } from '#/api/remote-flags';
import { useSessionApi } from '#/hooks/session/session-api';
import { useServerSearch } from '#/hooks/ui/use-server-search';
import { useAppSelector } from '#/state/hooks';
import {
  clearSearchedNotificationsAction,
  fetchRecentSearchedNotificationTextAction,
  fetchSearchedNotificationsAction,
  getSearchedNotificationListAction,
} from '#/state/search/notifications';

/**
 * The notification search. It runs on the server when the user pauses typing; in the classic design
 * it runs on the device.
 */
export function useSearchNotification() {
  const { dispatch, dispatchApi, getState } = useSessionApi();
  const found = useAppSelector(({ search }) => search.searchedNotificationList);
  const searchText = useAppSelector(({ search }) => search.searchText ?? '');
  const recentSearchText = useAppSelector(({ search }) => search.recentSearchText);
  const { cancel, isSearching, searchSoon } = useServerSearch((search: string) => {
    const { isCCTNotificationEnabled } = getRemoteFlags();
    return dispatchApi(getSearchedNotificationListAction, { search, isCCTNotificationEnabled });
  });

  return {
    /** The found notifications in one list. Some responses group them by day. */
    searchedNotifications: (found ?? []).flatMap((entry) => ('data' in entry ? entry.data : entry)),
    searchText,
    recentSearchText,
    isLoading: isSearching,
    getSearchedNotificationList: (searchPhrase: string) => {
      cancel();
      if (!getRemoteFlags().isNewDesignEnabled) {
        const notificationsList = searchPhrase ? getState().global.notificationData : [];
        dispatch(fetchSearchedNotificationsAction({ searchPhrase, notificationsList }));
      } else if (searchPhrase) {
        searchSoon(searchPhrase);
      } else {
        dispatch(clearSearchedNotificationsAction());
      }
    },
    setClearSearchedNotificationList: () => {
      cancel();
      dispatch(clearSearchedNotificationsAction());
    },
    getRecentSearchedText: (recentSearchPhrase: string) =>
      dispatch(fetchRecentSearchedNotificationTextAction({ recentSearchPhrase })),
  };
}
