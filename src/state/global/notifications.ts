import type { ApiConfig } from '#/api/api-config';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { NotificationAPI } from '#/api/endpoints/notifications';
import { responseStatus } from '#/constants';
import { invokeAsync } from '#/utils/deferred';
import { encodedQueryStringNonArray } from '#/utils/urls';
import { forgetLoadedStore, isCurrentStore } from '../current-store';
import { showOverlayAction } from '../overlay/actions';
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
    const guard = CONSTANTS.notificationActiveStoreId;
    CacheService.setCache(guard, storeId);
    const response = await NotificationAPI.getNotificationList(listRequest, { ...config }).catch(
      () => null,
    );
    if (!isCurrentStore(getState(), storeId)) {
      forgetLoadedStore(guard, storeId);
      return false;
    }
    if (response?.status !== responseStatus.OK) {
      if (!response) forgetLoadedStore(guard, storeId);
      dispatch(notificationFailure());
      return false;
    }
    const { notification = [], metadata = {} } = response.data;
    dispatch(
      notificationSuccess({
        metadata,
        notificationListArr: getGroupedNotificationData(notification),
        multiStores: metadata.multiStores,
        isLoadMore,
        isNewDesignEnabled,
        markRead,
      }),
    );
    return true;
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
  async (dispatch, getState) => {
    const listRequest = {
      ...filter,
      isCCTNotificationEnabled: true,
      queryParams: getFilterParams(filter),
    };
    try {
      const response = await NotificationAPI.getNotificationList(listRequest, config);
      if (!isCurrentStore(getState(), config.STOREID)) return;
      if (response.status !== responseStatus.OK) {
        // What an earlier filter has found is no result of this one; a further page takes nothing away.
        const failure = { payload: response.data?.msg, notificationListArr: [] };
        invokeAsync(() => dispatch(notificationFilterFailure(isLoadMore ? undefined : failure)));
        return;
      }
      const { notification = [], metadata = {} } = response.data;
      dispatch(
        notificationFilterApiSuccess({
          metadata,
          notificationListArr: getGroupedNotificationDataWithoutSort(notification),
          multiStores: metadata.multiStores,
          isLoadMore,
          markRead,
        }),
      );
    } catch (error) {
      if (!isCurrentStore(getState(), config.STOREID)) return;
      invokeAsync(() => {
        dispatch(notificationFilterFailure());
        dispatch(showOverlayAction(error, true));
      });
    }
  };

interface ReadMark {
  notificationID: string | number;
  isCCTNotificationEnabled?: boolean;
}

/** Marks a notification as read. Gives the service's answer, or false. */
export const changeNotificationStatus =
  (request: ReadMark, config: ApiConfig): AppThunk<Promise<unknown>> =>
  async () => {
    const markConfig = request.isCCTNotificationEnabled ? { ...config } : { ...config, bff: true };
    const response = await NotificationAPI.setNotificationStatus(request, markConfig).catch(
      () => null,
    );
    return response?.status === responseStatus.OK ? response : false;
  };
