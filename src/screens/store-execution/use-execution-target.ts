import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useAppSelector } from '#/state/hooks';
import type { StoreExecutionTargetRecord } from '#/types/activities';

/** Returns the display that the screen was opened for; undefined if the store doesn't have it. */
export function useExecutionTarget(): StoreExecutionTargetRecord | undefined {
  const { storeExecutionId } = useScreenParams<'StoreExecutionDetail'>();
  return useAppSelector(({ activity }) =>
    activity.storeExecutionTarget.data?.find(({ id }) => id === storeExecutionId),
  );
}
