import { logDebug } from '#/platform/debug-log';

interface Credentials {
  appKey: string;
  appSecret: string;
}

export interface PushConfiguration {
  default: Credentials;
  production: Credentials;
  inProduction: boolean;
  site: 'eu' | 'us';
  urlAllowList: string[];
  android: { notificationConfig: { icon: string; accentColor: string } };
}

export interface PushPayload {
  title?: string;
  alert?: string;
  extras: Record<string, unknown>;
}

export interface PushService {
  takeOff(configuration: PushConfiguration): Promise<void>;
  setUserNotificationsEnabled(enabled: boolean): Promise<void>;
  /** Asks the user; true when notifications may be shown. */
  enableUserNotifications(): Promise<boolean>;
  getChannelId(): Promise<string | undefined>;
  getNotificationStatus(): Promise<{ isUserOptedIn: boolean }>;
  identifyContact(id: string): Promise<void>;
  resetContact(): Promise<void>;
  /** Calls back when the user taps a notification. Returns the unsubscribe function. */
  onNotificationResponse(listener: (payload: PushPayload) => void): () => void;
}

/** The push service's own library is not part of this build: no notification ever arrives. */
export const push: PushService = {
  async takeOff(configuration) {
    logDebug('push', 'take off', configuration.site);
  },
  async setUserNotificationsEnabled(enabled) {
    logDebug('push', 'user notifications', enabled);
  },
  async enableUserNotifications() {
    logDebug('push', 'ask for notifications');
    return false;
  },
  getChannelId: async () => undefined,
  getNotificationStatus: async () => ({ isUserOptedIn: false }),
  async identifyContact(id) {
    logDebug('push', 'identify contact', id);
  },
  async resetContact() {
    logDebug('push', 'reset contact');
  },
  onNotificationResponse: () => () => {},
};
