import type { ApiConfig } from '#/api/api-config';
import { NotificationAPI, type NotificationList } from '#/api/endpoints/notifications';
import { asList, type LoadFailure } from '#/api/request-safely';
import { responseStatus } from '#/constants';
import { invokeAsync } from '#/utils/deferred';
import { encodedQueryStringNonArray } from '#/utils/urls';
import { loadForStore } from '../load-for-store';
import { showOverlayAction } from '../overlay/actions';
import { selectLanguage } from '../selectors';
import type { StoreRecord } from '../store/types';
import type { AppThunk } from '../thunk';
import {
  notificationFailure,
  notificationFilterApiSuccess,
  notificationFilterFailure,
  notificationSuccess,
} from './actions';
import {
  getGroupedNotificationData,
  getGroupedNotificationDataWithoutSort,
} from './notification-groups';

interface NotificationListRequest {
  queryParams?: object;
  isCCTNotificationEnabled?: boolean;
  isNewDesignEnabled?: boolean;
  isLoadMore?: boolean;
  markRead?: boolean;
}

/** The query of the list. The new design also counts what waits in the user's other stores. */
export function buildQueryParams(
  isNewDesignEnabled: boolean,
  currentStore: StoreRecord | undefined,
  stores: readonly StoreRecord[] | undefined,
  queryParams: object,
): string {
  const otherStores = isNewDesignEnabled
    ? (stores ?? []).filter(({ storeId }) => storeId !== currentStore?.storeId)
    : [];
  return [
    encodedQueryStringNonArray(queryParams),
    ...otherStores.map(({ storeId }) => encodedQueryStringNonArray({ multiStore: storeId })),
  ]
    .filter(Boolean)
    .join('&');
}

/** Asks for notifications in the user's language, in which the service then writes them. */
export const askForNotifications =
  (
    request: Parameters<typeof NotificationAPI.getNotificationList>[0],
    config: ApiConfig,
  ): AppThunk<ReturnType<typeof NotificationAPI.getNotificationList>> =>
  (_, getState) =>
    NotificationAPI.getNotificationList(request, {
      ...config,
      locale: selectLanguage(getState()),
    });

/** Reads a list of notifications. One without entries comes as its numbers alone. */
export function readList({ metadata, notification }: NotificationList) {
  if (!metadata && !asList(notification)) return;
  return { metadata: metadata ?? {}, notification: asList(notification) ?? [] };
}

/** The notifications of the current store, into the state. Answers whether that worked. */
export const getAllNotificationAction =
  (request: NotificationListRequest, config: ApiConfig): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const storeId = config.STOREID;
    if (!storeId) return false;
    const { isNewDesignEnabled = false, isLoadMore = false, markRead = false } = request;
    const { isCCTNotificationEnabled, queryParams = {} } = request;
    const { currentStore, allStores } = getState().store;
    const listRequest = isNewDesignEnabled
      ? {
          isNewDesignEnabled,
          isCCTNotificationEnabled,
          queryParams: buildQueryParams(true, currentStore, allStores, queryParams),
        }
      : request;
    const answer = await dispatch(
      loadForStore({
        name: 'notifications',
        config,
        request: () => dispatch(askForNotifications(listRequest, config)),
        select: readList,
        onSuccess: ({ notification, metadata }) =>
          notificationSuccess({
            metadata,
            notificationListArr: getGroupedNotificationData(notification),
            multiStores: metadata.multiStores,
            isLoadMore,
            isNewDesignEnabled,
            markRead,
          }),
        onError: () => notificationFailure(),
      }),
    );
    return answer !== undefined;
  };

export interface NotificationFilter {
  /** The read state. */
  type?: string;
  offset?: number;
  order?: string;
  limit?: number;
  startDate?: string;
  endDate?: string;
  search?: string;
}

/** The query of a filtered or searched list; a filter without a value is none. */
export function getFilterParams(filter: NotificationFilter): string {
  const chosen = Object.entries(filter).filter(([, value]) => value !== '');
  return encodedQueryStringNonArray(Object.fromEntries(chosen));
}

/** Ends a failed filter. What an earlier one has found goes, unless a further page was wanted. */
const endFilter =
  ({ body, isExpected: isRefusal, message }: LoadFailure, isLoadMore: boolean): AppThunk =>
  (dispatch) => {
    const isOver = isRefusal && !isLoadMore;
    const nothing = { payload: message, notificationListArr: [] };
    dispatch(notificationFilterFailure(isOver ? nothing : undefined));
    if (!isRefusal) dispatch(showOverlayAction(body, true));
  };

/** The list as the filter sheet asks for it. It comes from the backend-for-frontend alone. */
export const getAllFilteredNotificationActionApi =
  (
    {
      isLoadMore = false,
      markRead = false,
      ...filter
    }: NotificationFilter & { isLoadMore?: boolean; markRead?: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const listRequest = {
      ...filter,
      isCCTNotificationEnabled: true,
      queryParams: getFilterParams(filter),
    };
    await dispatch(
      loadForStore({
        name: 'notificationFilter',
        config,
        request: () => dispatch(askForNotifications(listRequest, config)),
        select: readList,
        // The counts of other stores are left out: this answer is about the current store alone.
        onSuccess: ({ notification, metadata: { multiStores, ...metadata } }) =>
          notificationFilterApiSuccess({
            metadata,
            notificationListArr: getGroupedNotificationDataWithoutSort(notification),
            multiStores,
            isLoadMore,
            markRead,
          }),
        onError: (failure) => () => {
          invokeAsync(() => dispatch(endFilter(failure, isLoadMore)));
        },
      }),
    );
  };

interface ReadMark {
  notificationID: string | number;
  isCCTNotificationEnabled?: boolean;
}

type MarkAnswer = Awaited<ReturnType<typeof NotificationAPI.setNotificationStatus>>;

/** Marks a notification as read. Gives the service's response, or false. */
export const changeNotificationStatus =
  (request: ReadMark, config: ApiConfig): AppThunk<Promise<MarkAnswer | false>> =>
  async () => {
    const markConfig = request.isCCTNotificationEnabled ? { ...config } : { ...config, bff: true };
    const response = await NotificationAPI.setNotificationStatus(request, markConfig).catch(
      () => null,
    );
    return response?.status === responseStatus.OK ? response : false;
  };
