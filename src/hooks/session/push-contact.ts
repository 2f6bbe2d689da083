import { CacheService } from '#/api/cache-service';
import { environment } from '#/api/environment';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { useFeatureFlags as getCountryFlags } from '#/constants';
import { push } from '#/platform/push';
import { getAirshipSiteID } from '#/utils/sites';

const channelKey = 'airshipChannelId';
const startedKey = 'airship.initialized';
const { AIRSHIP_APP_KEY: appKey, AIRSHIP_SECRET_KEY: appSecret, API_SITE_ID } = environment;
const isPushUsed = push.isAvailable && !getCountryFlags(API_SITE_ID).pushNotifications;

function takeOff(): Promise<void> {
  const credentials = { appKey, appSecret };
  return push.takeOff({
    default: credentials,
    production: credentials,
    inProduction: true,
    site: getAirshipSiteID(API_SITE_ID),
    urlAllowList: ['*'],
    android: { notificationConfig: { icon: 'ic_launcher', accentColor: '#0073DA' } },
  });
}

async function allowNotifications(): Promise<void> {
  await push.setUserNotificationsEnabled(true);
  await push.enableUserNotifications();
  if (!CacheService.has(channelKey)) CacheService.setCache(channelKey, await push.getChannelId());
}

/** Without the push service the app lacks nothing but its notifications, so that no failure is told. */
export async function initializeAirShip(): Promise<void> {
  try {
    await takeOff();
  } catch {
    return;
  }
  // The user may take any time to answer.
  allowNotifications().catch(() => {});
}

/** Starts the push service, once on each installation: from then on it starts with the app by itself. */
export async function startPush(): Promise<void> {
  if (!isPushUsed || getLocalItem(startedKey)) return;
  setLocalItem(startedKey, true);
  await initializeAirShip();
}

/**
 * Registers this device for the user's notifications. The id is their phone number or e-mail
 * address.
 */
export async function registeredUserOnAirship(contactId: string): Promise<void> {
  if (!isPushUsed) return;
  // Whoever was signed in already when the app got its push service comes by no welcome screen.
  await startPush();
  push.identifyContact(contactId).catch(() => {});
  await push.getNotificationStatus().catch(() => {});
}

export function signoutUserFromAirship(): void {
  if (isPushUsed) push.resetContact().catch(() => {});
}
