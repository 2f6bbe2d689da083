import { getRemoteFlags } from '#/api/remote-flags';
import type { SessionApi } from '#/hooks/session/session-api';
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
