import { useEffect, useEffectEvent } from 'react';
import { useOnFocus } from '#/hooks/navigation/use-on-focus';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/**
 * Loads data for a screen if the current store doesn't have it. A failed load is retried when the
 * user returns to the screen, since tabs stay mounted until the app ends.
 */
export function useLoadOnVisit(name: LoadName, load: () => unknown, isEnabled = true): void {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const start = useEffectEvent(() => {
    if (storeId && isEnabled && !isLoadedOrLoading(store.getState(), name)) void load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: reloads when the store changes
  useEffect(() => afterInteractions(() => start()), [storeId, isEnabled]);
  useOnFocus(() => start());
}
