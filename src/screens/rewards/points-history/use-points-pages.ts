import { useReward } from '#/hooks/rewards/use-reward';
import { usePages } from '#/hooks/ui/use-pages';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import type { PointsBreakdownRequest } from './request';

/** The pages of the points history. */
export function usePointsPages() {
  const { getState } = useAppStore();
  const { getAllPointsBreakdown, getInitialPointsBreakdown, resetBreakdownPoints } = useReward();
  return usePages({
    ask: (request: PointsBreakdownRequest, { offset }) => {
      const storeId = selectStoreId(getState()) ?? '';
      if (offset > 0) return getAllPointsBreakdown(storeId, { ...request, offset });
      resetBreakdownPoints();
      return getInitialPointsBreakdown(storeId, request);
    },
    getCounts: ({ reward }) => [reward.pointsBreakdown.length, reward.totalPointsBreakDown],
  });
}
