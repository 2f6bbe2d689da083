import { getRemoteFlags } from '#/api/remote-flags';
import { RequestLimit } from '#/constants';
import { defaultRequest } from '#/hooks/notifications/kinds';
import type { SessionApi } from '#/hooks/session/session-api';
import { getTotalNotificationCount } from '#/state/global/notification-groups';
import { getAllNotificationAction } from '#/state/global/notifications';

interface Page {
  queryParams?: object;
  isLoadMore?: boolean;
  markRead?: boolean;
}

/** The current store's notifications, with which its unread ones are counted. */
export function loadNotifications({ dispatchApi }: SessionApi, page: Page = {}): Promise<boolean> {
  const { isCCTNotificationEnabled, isNewDesignEnabled } = getRemoteFlags();
  return dispatchApi(getAllNotificationAction, {
    ...page,
    isCCTNotificationEnabled,
    isNewDesignEnabled,
  });
}

/** Loads as much of the list again as was held, so that nobody loses their place in it. */
export function refreshNotifications(api: SessionApi, markRead = false): Promise<boolean> {
  const held = getTotalNotificationCount(api.getState().global.notificationData);
  const queryParams = { ...defaultRequest, limit: Math.max(held, RequestLimit) };
  return loadNotifications(api, {
    markRead,
    ...(getRemoteFlags().isNewDesignEnabled && { queryParams }),
  });
}
