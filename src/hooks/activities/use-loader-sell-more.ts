import { useEffect, useState } from 'react';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';

/** Whether something for the sections is still to come. */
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
  // The loads begin when drawing leaves room for them. Until then it only looks as if none ran.
  const [startedFor, setStartedFor] = useState<string>();
  useEffect(() => afterInteractions(() => setStartedFor(storeId)), [storeId]);
  return isLoading || startedFor !== storeId;
}
