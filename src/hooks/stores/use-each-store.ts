import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** Runs the work on mount, and again for every store that the user switches to. */
export function useEachStore(work: (storeId: string | undefined) => unknown): void {
  const storeId = useAppSelector(selectStoreId);
  const start = useEffectEvent(work);
  useEffect(() => void start(storeId), [storeId]);
}
