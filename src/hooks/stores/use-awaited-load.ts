import { useState } from 'react';
import { useOnFocus } from '#/hooks/navigation/use-on-focus';
import { useEachStore } from '#/hooks/stores/use-each-store';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading, isLoadPending, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/**
 * Loads data for each store that the user switches to, and when they return to the screen, unless
 * the store has it. Returns true until the first data are loaded, also if another component has sent
 * the request.
 */
export function useAwaitedLoad(name: LoadName, load: () => unknown, isEnabled = true): boolean {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const isPending = useAppSelector((state) => isLoadPending(state, name));
  const [checkedStoreId, setCheckedStoreId] = useState<string>();
  const loadMissing = async () => {
    if (isEnabled && !isLoadedOrLoading(store.getState(), name)) await load();
  };
  useOnFocus(() => void loadMissing());
  useEachStore(async (loadedStoreId) => {
    await loadMissing();
    if (selectStoreId(store.getState()) === loadedStoreId) setCheckedStoreId(loadedStoreId);
  });
  return checkedStoreId !== storeId || (isEnabled && isPending);
}
