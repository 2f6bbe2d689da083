/** A notification for the pop-up and the list, from any source. */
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
  /** Only set for entries of the list. */
  date?: string;
}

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
