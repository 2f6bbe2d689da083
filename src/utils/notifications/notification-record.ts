/** A notification as pop-up and list show it, whichever way it came. */
export interface NotificationRecord {
  isUnread: boolean;
  id: string;
  type: string;
  title: string;
  subTitle: string;
  description: string;
  imageURL: string;
  landingPage: string;
  executionId?: string;
  /** Date of the notification; only entries of the list have one. */
  date?: string;
}

export interface PushPayload {
  title?: string;
  alert?: string;
  /** What the sender put in, by key. */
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
