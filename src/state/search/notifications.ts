import type { ApiConfig } from '#/api/api-config';
import { NotificationAPI } from '#/api/endpoints/notifications';
import { responseStatus } from '#/constants';
import { isCurrentStore } from '../current-store';
import { getFilterParams } from '../global/notifications';
import type { NotificationGroup } from '../global/types';
import { showOverlayAction } from '../overlay/actions';
import type { AppThunk } from '../thunk';
import {
  clearRecentSearchNotificationsText,
  recentSearchNotificationsSuccess,
  searchNotificationsSuccess,
} from './actions';
import { toSearchForm } from './phrases';

let lastSearch = 0;

/** Has the server search. Only the answer to the last question counts. */
export const getSearchedNotificationListAction =
  (
    {
      search = '',
      isCCTNotificationEnabled,
    }: { search?: string; isCCTNotificationEnabled?: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    lastSearch += 1;
    const current = lastSearch;
    if (!search) {
      dispatch(searchNotificationsSuccess({ payload: [], searchText: '' }));
      return;
    }
    const queryParams = getFilterParams({ search: toSearchForm(search) });
    const request = { isCCTNotificationEnabled, queryParams };
    const response = await NotificationAPI.getNotificationList(request, config).catch(() => null);
    if (current !== lastSearch || !isCurrentStore(getState(), config.STOREID)) return;
    if (!response) {
      dispatch(showOverlayAction());
      return;
    }
    const isSuccess = response.status === responseStatus.OK;
    const payload = isSuccess ? (response.data.notification ?? []) : [];
    dispatch(searchNotificationsSuccess({ payload, searchText: search }));
  };

/** Looks through the notifications on the device. Every day stays, if need be without an entry. */
export const fetchSearchedNotificationsAction =
  ({
    searchPhrase,
    notificationsList,
  }: {
    searchPhrase: string;
    notificationsList?: readonly NotificationGroup[];
  }): AppThunk =>
  (dispatch) => {
    const phrase = toSearchForm(searchPhrase);
    const isMeant = (text: string | null | undefined) => toSearchForm(text ?? '').includes(phrase);
    const payload = notificationsList?.map((group) => ({
      ...group,
      data: searchPhrase.startsWith(' ')
        ? []
        : group.data.filter(({ title, subTitle, description }) =>
            [title, subTitle, description].some(isMeant),
          ),
    }));
    dispatch(searchNotificationsSuccess({ payload, searchText: searchPhrase }));
  };

export const clearSearchedNotificationsAction = (): AppThunk => (dispatch) => {
  lastSearch += 1;
  dispatch(searchNotificationsSuccess({ payload: [] }));
  dispatch(clearRecentSearchNotificationsText());
};

export const fetchRecentSearchedNotificationTextAction =
  ({ recentSearchPhrase }: { recentSearchPhrase: string }): AppThunk =>
  (dispatch) => {
    dispatch(recentSearchNotificationsSuccess({ recentSearchText: recentSearchPhrase }));
  };
