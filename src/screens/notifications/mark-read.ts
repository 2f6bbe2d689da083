import { getRemoteFlags } from '#/api/remote-flags';
import { isSignedIn } from '#/hooks/app/signed-in';
import type { SessionApi } from '#/hooks/session/session-api';
import { refreshNotifications } from '#/hooks/stores/load-notifications';
import { notificationRead } from '#/state/global/actions';
import { changeNotificationStatus } from '#/state/global/notifications';
import type { NotificationRecord } from '#/types/content';

async function sendMark(api: SessionApi, id: string): Promise<void> {
  const { isCCTNotificationEnabled } = getRemoteFlags();
  const request = { notificationID: id, isCCTNotificationEnabled };
  const response = await api.dispatchApi(changeNotificationStatus, request);
  if (!response || !(response.data?.status || response.data?.success)) return;
  api.dispatch(notificationRead(id));
  await refreshNotifications(api, true);
}

/** Returns true for an unread notification that the server can mark as read. */
export const canMarkRead = (api: SessionApi, { isUnread, id }: NotificationRecord): boolean =>
  isUnread && id !== '' && isSignedIn(api.getState());

/** Marks a notification as read on the server. If that fails, it stays unread. */
export async function markNotificationRead(api: SessionApi, id: string): Promise<void> {
  await sendMark(api, id).catch(() => {});
}
