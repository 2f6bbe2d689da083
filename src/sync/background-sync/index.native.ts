import { getLocalItem, setLocalItem } from '#/api/storage';
import { backgroundFetch } from '#/platform/background-fetch';
import { checkInternetStatus } from '#/platform/connectivity';
import dayjs from '#/utils/dates/dayjs';
import { isOlderThan } from '../cache-age';
import { isCurrentTimeInRange } from '../off-peak';
import { syncAllData } from '../sync-all-data';
import type { BackgroundSync } from './types';

const defaultIntervalMinutes = 180;
const defaultWindow = '11 PM to 6 AM';

const maxCacheAgeHours = 3;

function setBackgroundFetchStatus(isSuccessful: boolean): void {
  setLocalItem('is-Background-Fetch-Successful', isSuccessful);
}

const isOffPeakHours = () =>
  isCurrentTimeInRange(getLocalItem<string>('Off_Peak_Sync_Hours') || defaultWindow);

function isSyncDue(): boolean {
  const times = [
    getLocalItem<string>('product_last_db_timestamp'),
    getLocalItem<string>('content_last_db_timestamp'),
  ];
  return times.some((time) => !time || isOlderThan(time, maxCacheAgeHours));
}

/** Runs the sync. A headless run without anything to do keeps the status of the last one. */
async function runSync(isHeadless: boolean): Promise<void> {
  if (!(await checkInternetStatus())) return;
  setLocalItem('last-Background-Fetch-At', dayjs().format('GGGG-MM-DD HH:mm:ss'));
  const isWanted = isOffPeakHours() && isSyncDue();
  if (isWanted) await syncAllData();
  if (isWanted || !isHeadless) setBackgroundFetchStatus(true);
}

async function handleEvent(taskId: string): Promise<void> {
  await runSync(false).catch(() => setBackgroundFetchStatus(false));
  backgroundFetch.finish(taskId);
}

async function configureBackgroundFetch(): Promise<void> {
  if (String(getLocalItem('background_fetch_enabled')) === 'false') {
    await backgroundFetch.stop();
    return;
  }
  const minutes = Number(getLocalItem('Background_Sync_Interval_Minutes'));
  await backgroundFetch.configure(
    { minimumFetchInterval: Math.trunc(minutes) || defaultIntervalMinutes },
    (taskId) => void handleEvent(taskId),
    () => setBackgroundFetchStatus(false),
  );
  await backgroundFetch.start();
}

export const backgroundSync: BackgroundSync = async (isHeadless) => {
  try {
    await (isHeadless ? runSync(true) : configureBackgroundFetch());
    return { success: true };
  } catch {
    if (isHeadless) setBackgroundFetchStatus(false);
    return { success: false };
  }
};
