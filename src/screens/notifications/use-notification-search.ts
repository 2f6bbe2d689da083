import { getRemoteFlags } from '#/api/remote-flags';
import { useSessionApi } from '#/hooks/session/session-api';
import { useServerSearch } from '#/hooks/ui/use-server-search';
import { useAppSelector } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import {
  clearSearchedNotificationsAction,
  fetchRecentSearchedNotificationTextAction,
  fetchSearchedNotificationsAction,
  getSearchedNotificationListAction,
} from '#/state/search/notifications';

/** The notification search: on the server when the typing pauses, in the classic design on the device. */
export function useNotificationSearch() {
  const { dispatch, dispatchApi, getState } = useSessionApi();
  const found = useAppSelector(({ search }) => search.searchedNotificationList);
  const searchText = useAppSelector(({ search }) => search.searchText ?? '');
  const hasAnswer = useAppSelector((state) => isLoadedOrLoading(state, 'notificationSearch'));
  const recentSearchText = useAppSelector(({ search }) => search.recentSearchText);
  const { cancel, isSearching, searchSoon } = useServerSearch((search: string) => {
    const { isCCTNotificationEnabled } = getRemoteFlags();
    return dispatchApi(getSearchedNotificationListAction, { search, isCCTNotificationEnabled });
  });

  return {
    /** The found notifications in one list, without the days that some answers group them by. */
    searchedNotifications: (found ?? []).flatMap((entry) => ('data' in entry ? entry.data : entry)),
    searchText,
    recentSearchText,
    isLoading: isSearching,
    /** The server could not search for this phrase. */
    hasFailed: searchText !== '' && !isSearching && !hasAnswer,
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
