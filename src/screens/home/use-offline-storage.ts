import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';
import { getLocalItem, setLocalItem } from '#/api/storage';
import { InstrumentationKeys } from '#/constants';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { setUserData } from '#/hooks/app/monitoring';
import { useAppSelector } from '#/state/hooks';

function reportLastSync(): void {
  const time = getLocalItem<string>('last-Background-Fetch-At');
  if (!time || getLocalItem('is-Background-Fetch-Successful') !== true) return;
  setUserData(InstrumentationKeys.LastBackgroundFetchAt, time);
  setUserData(InstrumentationKeys.LastBackgroundFetchStatus, 'true');
}

/**
 * Copies the settings of the background sync and its cache to a storage that background runs can
 * read. Browsers have no background runs, and the database there would be larger than what the
 * cache saves.
 */
export function useOfflineStorage(): void {
  const flags = useGBFeatureFlagHook();
  const configuration = useFeatureFlagHook();
  const hasSeveralStores = useAppSelector(({ store }) => (store.allStores?.length ?? 0) > 1);
  const isProductCacheOn = flags.enableOfflineCacheProducts;
  const isContentCacheOn = flags.enableOfflineCacheContentByStore;
  const settings = {
    Background_Sync_Interval_Minutes: configuration.Background_Sync_Interval_Minutes,
    Content_Stale_Threshold_Hours_ByStore: configuration.Content_Stale_Threshold_Hours_ByStore,
    Off_Peak_Sync_Hours: configuration.OFF_PEAK_SYNC_HOURS,
    'content-api-version': configuration.Config_ContentApiVersion,
    enable_Offline_Cache_Products: isProductCacheOn,
    enable_Offline_Cache_Content_By_Store: isContentCacheOn,
  } as const;

  const save = useEffectEvent(() => {
    for (const [key, value] of Object.entries(settings)) {
      setLocalItem(key as keyof typeof settings, value);
    }
  });
  const savedText = JSON.stringify(settings);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `savedText` changes whenever a setting does
  useEffect(() => {
    if (Platform.OS === 'web') return;
    setLocalItem('background_fetch_enabled', String(isProductCacheOn || isContentCacheOn));
    // A background run only loads the data of one store.
    if (hasSeveralStores) return;
    reportLastSync();
    save();
  }, [savedText, hasSeveralStores]);
}
