import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import type { StoreExecutionTargetRecord } from '#/state/activity/types';
import { useAppSelector } from '#/state/hooks';

/** The display that the screen was opened for; nothing when the store has no such one. */
export function useExecutionTarget(): StoreExecutionTargetRecord | undefined {
  const { storeExecutionId } = useScreenParams<'StoreExecutionDetail'>();
  return useAppSelector(({ activity }) =>
    activity.storeExecutionTarget.data?.find(({ id }) => id === storeExecutionId),
  );
}
