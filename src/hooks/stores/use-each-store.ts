import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** Does the work as soon as the component shows, and again for every store that the user goes on in. */
export function useEachStore(work: (storeId: string | undefined) => unknown): void {
  const storeId = useAppSelector(selectStoreId);
  const start = useEffectEvent(work);
  useEffect(() => void start(storeId), [storeId]);
}
