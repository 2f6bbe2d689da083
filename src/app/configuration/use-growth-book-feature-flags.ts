import { useEffect, useEffectEvent } from 'react';
import { growthBook } from '#/api/remote-flags';
import { InstrumentationKeys, InstrumentationValues } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { setUserData } from '#/hooks/app/monitoring';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { getGrowthBookFeatureFlags } from '#/state/global/loading';
import type { GlobalState } from '#/state/global/types';
import { useAppSelector } from '#/state/hooks';

/** Passes the remote flags to the client. An empty set is ignored. */
export function setRemoteFlags(features: GlobalState['growthBookFeatureFlags']): void {
  if (Object.keys(features).length > 0) growthBook.setFeatures(features as Record<string, object>);
}

/** Loads the remote flags at the start, and keeps the GrowthBook client up to date. */
export function useGrowthBookFeatureFlags() {
  const { dispatchApi } = useReduxApi();
  const { executeWhenConnected } = useInternetStatus();
  const { Config_GrowthBook_Version: versionToStale } = useFeatureFlagHook();
  const features = useAppSelector((state) => state.global.growthBookFeatureFlags);
  const customerId = useAppSelector((state) => state.user.userDetail?.customers?.id);

  const load = useEffectEvent(async () => {
    const flags = await dispatchApi(getGrowthBookFeatureFlags, { versionToStale });
    const { Success, Failed } = InstrumentationValues;
    setUserData(InstrumentationKeys.GrowthBookAPI, flags ? Success : Failed);
  });
  // Without a connection the load would time out, which stops the start.
  useEffect(
    () => afterInteractions(() => executeWhenConnected(() => void load())),
    [executeWhenConnected],
  );

  useEffect(() => setRemoteFlags(features), [features]);

  useEffect(() => {
    if (customerId) growthBook.setAttributes({ ...growthBook.getAttributes(), customerId });
  }, [customerId]);

  return { growthBook };
}
