import { useState } from 'react';
import { useEachStore } from '#/hooks/stores/use-each-store';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading, type LoadName } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/**
 * Loads what the current store lacks, at once and for each store that the user comes to. True until
 * there is a response, or nothing to ask.
 */
export function useAwaitedLoad(name: LoadName, load: () => unknown, isWanted = true): boolean {
  const store = useAppStore();
  const storeId = useAppSelector(selectStoreId);
  const [answeredFor, setAnsweredFor] = useState<string>();
  useEachStore(async (asked) => {
    if (isWanted && !isLoadedOrLoading(store.getState(), name)) await load();
    if (selectStoreId(store.getState()) === asked) setAnsweredFor(asked);
  });
  return answeredFor !== storeId;
}
