import { useSyncExternalStore } from 'react';
import { getConfigurationValue, readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import { getRemoteFlags, type RemoteFlags, subscribeToFlags } from '#/api/remote-flags';
import { useFeatureFlags } from '#/constants';
import type { RemoteConfigEntry } from '#/state/global/types';
import { useAppSelector } from '#/state/hooks';
import { selectConfiguration } from '#/state/selectors';

/** The remote flags. Renders its component again when another set has been loaded. */
export function useGBFeatureFlagHook(): RemoteFlags {
  return useSyncExternalStore(subscribeToFlags, getRemoteFlags, getRemoteFlags);
}

/** The remote configuration of the country. What its list lacks is off or undefined. */
export function useFeatureFlagHook() {
  const stored = useAppSelector(selectConfiguration);
  return {
    ...readConfiguration(stored),
    /** One entry, also of a list that has just been loaded and is not stored yet. */
    getFlagValue: (
      name: string,
      list: readonly RemoteConfigEntry[] = stored,
      defaultValue: unknown = true,
    ) => getConfigurationValue(list, name, defaultValue),
  };
}

/** What the app does in this build's country. */
export function useLocalFeatureFlag(flagA = false, flagB = false) {
  return useFeatureFlags(environment.API_SITE_ID, flagA, flagB);
}
