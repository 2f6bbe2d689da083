import { useEffect, useEffectEvent } from 'react';
import { useOnFocus } from '#/hooks/navigation/use-on-focus';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/**
 * Loads for a screen what the current store lacks. What has failed is asked for again when the user
 * comes back to the screen: tabs stay as they are until the app ends.
 */
export function useLoadOnVisit(name: LoadName, load: () => unknown, isWanted = true): void {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const start = useEffectEvent(() => {
    if (storeId && isWanted && !isLoadedOrLoading(store.getState(), name)) void load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has data of its own
  useEffect(() => afterInteractions(() => start()), [storeId, isWanted]);
  useOnFocus(() => start());
}
