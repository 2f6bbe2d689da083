import { useEffect, useRef, useState } from 'react';
import { getRemoteFlags } from '#/api/remote-flags';
import { useSessionApi } from '#/hooks/session/session-api';
import { useAppSelector } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import {
  clearSearchedNotificationsAction,
  fetchRecentSearchedNotificationTextAction,
  fetchSearchedNotificationsAction,
  getSearchedNotificationListAction,
} from '#/state/search/notifications';

const typingPause = 500;

/** The notification search: on the server when the typing pauses, in the classic design on the device. */
export function useNotificationSearch() {
  const { dispatch, dispatchApi, getState } = useSessionApi();
  const found = useAppSelector(({ search }) => search.searchedNotificationList);
  const searchText = useAppSelector(({ search }) => search.searchText ?? '');
  const hasAnswer = useAppSelector((state) => isLoaded(state, 'notificationSearch'));
  const recentSearchText = useAppSelector(({ search }) => search.recentSearchText);
  const [runningSearches, setRunningSearches] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const searchOnServer = async (search: string) => {
    const { isCCTNotificationEnabled } = getRemoteFlags();
    setRunningSearches((count) => count + 1);
    await dispatchApi(getSearchedNotificationListAction, { search, isCCTNotificationEnabled });
    setRunningSearches((count) => count - 1);
  };

  return {
    /** Without the days that the server's answers don't have. */
    searchedNotifications: (found ?? []).flatMap((entry) => ('data' in entry ? entry.data : entry)),
    searchText,
    recentSearchText,
    isLoading: runningSearches > 0,
    /** The server could not search for this phrase. */
    hasFailed: searchText !== '' && runningSearches === 0 && !hasAnswer,
    getSearchedNotificationList: (searchPhrase: string) => {
      clearTimeout(timer.current);
      if (!getRemoteFlags().isNewDesignEnabled) {
        const notificationsList = searchPhrase ? getState().global.notificationData : [];
        dispatch(fetchSearchedNotificationsAction({ searchPhrase, notificationsList }));
      } else if (searchPhrase) {
        timer.current = setTimeout(() => void searchOnServer(searchPhrase), typingPause);
      } else {
        dispatch(clearSearchedNotificationsAction());
      }
    },
    setClearSearchedNotificationList: () => {
      clearTimeout(timer.current);
      dispatch(clearSearchedNotificationsAction());
    },
    getRecentSearchedText: (recentSearchPhrase: string) =>
      dispatch(fetchRecentSearchedNotificationTextAction({ recentSearchPhrase })),
  };
}
