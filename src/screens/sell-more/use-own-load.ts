import { useEffect, useEffectEvent } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoaded, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/** Loads what one section shows, where there is no common answer for all of them. */
export function useOwnLoad(name: LoadName, load: () => Promise<unknown>): void {
  const store = useAppStore();
  const { enableSellMoreBFF } = useGBFeatureFlagHook();
  const storeId = useAppSelector(selectStoreId);
  const start = useEffectEvent(() => {
    if (!enableSellMoreBFF && !isLoaded(store.getState(), name)) void load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has data of its own
  useEffect(() => afterInteractions(() => start()), [storeId]);
}
