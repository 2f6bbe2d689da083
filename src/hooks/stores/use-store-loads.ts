import { useEffect, useEffectEvent, useRef } from 'react';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoaded, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

interface StoreLoad {
  /** Whether this country and store have such a thing. They do unless it says no. */
  isWanted?: boolean;
  load: (storeId: string) => unknown;
}

export type StoreLoads = Partial<Record<LoadName, StoreLoad>>;

/**
 * Loads what the current store lacks: all of it when the store has just been entered, and what has
 * failed since as soon as the device is online again. Mounted once.
 */
export function useStoreLoads(loads: StoreLoads): void {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const { internetStatus: isOnline } = useInternetStatus();
  const entries = Object.entries(loads) as [LoadName, StoreLoad][];
  const wanted = entries.filter(([, { isWanted = true }]) => isWanted);

  const loadMissing = useEffectEvent(() => {
    if (!storeId) return;
    for (const [name, { load }] of wanted) {
      if (!isLoaded(store.getState(), name)) void load(storeId);
    }
  });
  const names = wanted.map(([name]) => name).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store, or a flag, asks for more
  useEffect(() => afterInteractions(() => loadMissing()), [storeId, names]);

  const wasOnline = useRef(isOnline);
  useEffect(() => {
    const isBack = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (isBack) loadMissing();
  }, [isOnline]);
}
