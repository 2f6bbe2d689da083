import { getRemoteFlags } from '#/api/remote-flags';
import { isSignedIn } from '#/hooks/app/signed-in';
import type { SessionApi } from '#/hooks/session/session-api';
import { refreshNotifications } from '#/hooks/stores/load-notifications';
import { notificationRead } from '#/state/global/actions';
import { changeNotificationStatus } from '#/state/global/notifications';
import type { NotificationRecord } from '#/utils/notifications/notification-record';

async function sendMark(api: SessionApi, id: string): Promise<void> {
  const { isCCTNotificationEnabled } = getRemoteFlags();
  const request = { notificationID: id, isCCTNotificationEnabled };
  const answer = await api.dispatchApi(changeNotificationStatus, request);
  if (!answer || !(answer.data?.status || answer.data?.success)) return;
  api.dispatch(notificationRead(id));
  await refreshNotifications(api, true);
}

/** Whether opening a notification has to be told to its sender. */
export const canMarkRead = (api: SessionApi, { isUnread, id }: NotificationRecord): boolean =>
  isUnread && id !== '' && isSignedIn(api.getState());

/** Nobody waits for it: a mark that fails leaves the notification unread. */
export async function markNotificationRead(api: SessionApi, id: string): Promise<void> {
  await sendMark(api, id).catch(() => {});
}
