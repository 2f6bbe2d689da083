import { getRemoteFlags } from '#/api/remote-flags';
import type { SessionApi } from '#/hooks/session/session-api';
import { getAllNotificationAction } from '#/state/global/notifications';

export type NotificationRequest = Pick<
  Parameters<typeof getAllNotificationAction>[0],
  'queryParams' | 'isLoadMore' | 'markRead'
>;

/** The current store's notifications, with which its unread ones are counted. */
export function loadNotifications(
  { dispatchApi }: SessionApi,
  request: NotificationRequest = {},
): Promise<boolean> {
  const { isCCTNotificationEnabled, isNewDesignEnabled } = getRemoteFlags();
  return dispatchApi(getAllNotificationAction, {
    ...request,
    isCCTNotificationEnabled,
    isNewDesignEnabled,
  });
}
