import { getRemoteFlags } from '#/api/remote-flags';
import { RequestLimit } from '#/constants';
import { isSignedIn } from '#/hooks/app/signed-in';
import { defaultRequest } from '#/hooks/notifications/kinds';
import type { SessionApi } from '#/hooks/session/session-api';
import { loadNotifications } from '#/hooks/stores/load-notifications';
import { notificationRead } from '#/state/global/actions';
import { getTotalNotificationCount } from '#/state/global/notification-groups';
import { changeNotificationStatus } from '#/state/global/notifications';
import type { NotificationRecord } from '#/utils/notifications/notification-record';

/** Loads as much of the list again as was held, so that nobody loses their place in it. */
function reload(api: SessionApi): Promise<boolean> {
  const held = getTotalNotificationCount(api.getState().global.notificationData);
  const queryParams = { ...defaultRequest, limit: Math.max(held, RequestLimit) };
  return loadNotifications(api, {
    markRead: true,
    ...(getRemoteFlags().isNewDesignEnabled && { queryParams }),
  });
}

async function sendMark(api: SessionApi, id: string): Promise<void> {
  const { isCCTNotificationEnabled } = getRemoteFlags();
  const request = { notificationID: id, isCCTNotificationEnabled };
  const answer = await api.dispatchApi(changeNotificationStatus, request);
  if (!answer || !(answer.data?.status || answer.data?.success)) return;
  api.dispatch(notificationRead(id));
  await reload(api);
}

/** Whether opening a notification has to be told to its sender. */
export const canMarkRead = (api: SessionApi, { isUnread, id }: NotificationRecord): boolean =>
  isUnread && id !== '' && isSignedIn(api.getState());

/** Nobody waits for it: a mark that fails leaves the notification unread. */
export async function markNotificationRead(api: SessionApi, id: string): Promise<void> {
  await sendMark(api, id).catch(() => {});
}
