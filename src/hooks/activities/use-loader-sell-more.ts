import { useEffect, useState } from 'react';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** Returns true while data for the "sell more" sections is loading. */
export function useLoaderSellMore(): boolean {
  const storeId = useAppSelector(selectStoreId);
  const isLoading = useAppSelector(
    ({ activity }) =>
      activity.isLoading ||
      activity.isLoadingFirstPosition ||
      activity.isLoadingMustHave ||
      activity.isLoadingRacksCoolers ||
      activity.isLoadingStoreExecution,
  );
  // The loads only start when the app is idle. Until then it looks as if nothing were loading.
  const [startedFor, setStartedFor] = useState<string>();
  useEffect(() => afterInteractions(() => setStartedFor(storeId)), [storeId]);
  return isLoading || startedFor !== storeId;
}
