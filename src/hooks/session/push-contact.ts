import { CacheService } from '#/api/cache-service';
import { environment } from '#/api/environment';
import { useFeatureFlags as getCountryFlags } from '#/constants';
import { push } from '#/platform/push';
import { getAirshipSiteID } from '#/utils/sites';

const channelKey = 'airshipChannelId';
const { AIRSHIP_APP_KEY: appKey, AIRSHIP_SECRET_KEY: appSecret, API_SITE_ID } = environment;
const isPushUsed = !getCountryFlags(API_SITE_ID).pushNotifications;

async function takeOff(): Promise<void> {
  const credentials = { appKey, appSecret };
  await push.takeOff({
    default: credentials,
    production: credentials,
    inProduction: true,
    site: getAirshipSiteID(API_SITE_ID),
    urlAllowList: ['*'],
    android: { notificationConfig: { icon: 'ic_launcher', accentColor: '#0073DA' } },
  });
  await push.setUserNotificationsEnabled(true);
  await push.enableUserNotifications();
  if (!CacheService.has(channelKey)) CacheService.setCache(channelKey, await push.getChannelId());
}

/** Nobody waits for the push service: without it the app lacks nothing but its notifications. */
export async function initializeAirShip(): Promise<void> {
  takeOff().catch(() => {});
}

/** Notifications for this user come here from now on. The id is their phone number or e-mail address. */
export async function registeredUserOnAirship(contactId: string): Promise<void> {
  if (!isPushUsed) return;
  push.identifyContact(contactId).catch(() => {});
  await push.getNotificationStatus().catch(() => {});
}

export function signoutUserFromAirship(): void {
  if (isPushUsed) push.resetContact().catch(() => {});
}
