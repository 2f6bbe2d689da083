import type { NotificationQuery } from '#/api/endpoints/notifications';
import { getRemoteFlags } from '#/api/remote-flags';
import { RequestLimit } from '#/constants';
import { defaultRequest } from '#/hooks/notifications/kinds';
import type { SessionApi } from '#/hooks/session/session-api';
import { getTotalNotificationCount } from '#/state/global/notification-groups';
import { getAllNotificationAction } from '#/state/global/notifications';

interface Page {
  queryParams?: NotificationQuery;
  isLoadMore?: boolean;
  /** Has no effect. */
  markRead?: boolean;
}

/** Loads a page of the current store's notifications. The unread ones are counted with it. */
export function getAllNotifications(
  { dispatchApi }: SessionApi,
  page: Page = {},
): Promise<boolean> {
  const { isCCTNotificationEnabled, isNewDesignEnabled } = getRemoteFlags();
  return dispatchApi(getAllNotificationAction, {
    ...page,
    isCCTNotificationEnabled,
    isNewDesignEnabled,
  });
}

/** Loads as many notifications again as were in the list, so that the scroll position is kept. */
export function refreshNotifications(api: SessionApi, markRead = false): Promise<boolean> {
  const loadedCount = getTotalNotificationCount(api.getState().global.notificationData);
  const queryParams = { ...defaultRequest, limit: Math.max(loadedCount, RequestLimit) };
  return getAllNotifications(api, {
    markRead,
    ...(getRemoteFlags().isNewDesignEnabled && { queryParams }),
  });
}
