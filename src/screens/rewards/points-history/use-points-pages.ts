import { useRef, useState } from 'react';
import { useReward } from '#/hooks/rewards/use-reward';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import type { PointsBreakdownRequest } from './request';

/** The pages of the points history. The newest question wins. */
export function usePointsPages() {
  const { getState } = useAppStore();
  const { getAllPointsBreakdown, getInitialPointsBreakdown, resetBreakdownPoints } = useReward();
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [dataLoading, setDataLoading] = useState(false);
  const newest = useRef<PointsBreakdownRequest>(undefined);
  const paged = useRef<PointsBreakdownRequest>(undefined);
  const getStoreId = () => selectStoreId(getState()) ?? '';

  return {
    phase,
    dataLoading,
    getFirstPage: async (request: PointsBreakdownRequest) => {
      newest.current = request;
      paged.current = undefined;
      setPhase('loading');
      setDataLoading(false);
      resetBreakdownPoints();
      const page = await getInitialPointsBreakdown(getStoreId(), request);
      if (newest.current === request) setPhase(page ? 'shown' : 'failed');
    },
    loadMore: async () => {
      const { pointsBreakdown, totalPointsBreakDown } = getState().reward;
      const request = newest.current;
      const isBarred = phase !== 'shown' || paged.current === request;
      if (!request || isBarred || pointsBreakdown.length >= totalPointsBreakDown) return;
      paged.current = request;
      setDataLoading(true);
      await getAllPointsBreakdown(getStoreId(), { ...request, offset: pointsBreakdown.length });
      if (paged.current !== request) return;
      paged.current = undefined;
      setDataLoading(false);
    },
  };
}
