import { type RouteProp, useRoute } from '@react-navigation/native';
import type { StoreExecutionTargetRecord } from '#/state/activity/types';
import { useAppSelector } from '#/state/hooks';

type Id = StoreExecutionTargetRecord['id'];
type Route = RouteProp<{ target: { storeExecutionId?: Id } | undefined }, 'target'>;

/** The display that the screen was opened for; nothing when the store has no such one. */
export function useExecutionTarget(): StoreExecutionTargetRecord | undefined {
  const { params } = useRoute<Route>();
  return useAppSelector(({ activity }) =>
    activity.storeExecutionTarget.data?.find(({ id }) => id === params?.storeExecutionId),
  );
}
