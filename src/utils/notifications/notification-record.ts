import type { NotificationRecord } from '#/types/content';

export interface PushPayload {
  title?: string;
  alert?: string;
  /** Custom values of the sender, by key. */
  extras?: Record<string, string | undefined>;
}

export function getNotificationData(payload?: PushPayload): NotificationRecord {
  const extras = payload?.extras ?? {};
  const record: NotificationRecord = {
    isUnread: true,
    id: extras.messageId || '',
    type: extras.type || '',
    title: extras['com.urbanairship.title'] || payload?.title || '',
    subTitle: extras.subtitle || '',
    description: extras['com.urbanairship.push.ALERT'] || payload?.alert || '',
    imageURL: extras.imageUrl || '',
    landingPage: extras.landingPage || '',
  };
  return extras.executionId ? { ...record, executionId: extras.executionId } : record;
}
