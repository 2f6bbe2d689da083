import { storeExecutionStatus } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { stepViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useLoadOnVisit } from '#/hooks/stores/use-load-on-visit';
import { useAppSelector } from '#/state/hooks';
import { sortByValue } from '#/utils/sorting';
import { useActivitySellMoreData } from './use-activity-sell-more-data';

const hasEntries = (list?: readonly unknown[]) => Boolean(list?.length);

/** Returns the "sell more" sections with their data, and the functions that open their screens. */
export function useActivitySellMore() {
  const { RedirectToView } = useNavigate();
  const { enableSellMoreBFF, isNewDesignEnabled } = useGBFeatureFlagHook();
  const { getSellMoreBFF, recommendations, sections } = useActivitySellMoreData();
  const { isLoadingOcelisTarget, targets } = useAppSelector((state) => state.ocelis);
  const { firstPositionData, mustHaveProducts, racksAndCoolersData, storeExecutionTarget } =
    useAppSelector((state) => state.activity);

  // The new design has other screens for this, which load for themselves.
  const isEnabled = enableSellMoreBFF && !isNewDesignEnabled && sections.length > 0;
  useLoadOnVisit('perfectStore', getSellMoreBFF, isEnabled);

  return {
    /** Sections without a `displayOrder` come last, in the order of the content. */
    sellMoreList: sortByValue(sections, ({ displayOrder }) => displayOrder || Number.MAX_VALUE),
    ocelisTargets: targets.tasks ?? [],
    isLoadingOcelisTarget,
    /** True if any section has data to show. */
    isSaleMoreActualDataAvailable: [
      racksAndCoolersData.data,
      firstPositionData.visits,
      mustHaveProducts.data,
      storeExecutionTarget.data,
      recommendations,
    ].some(hasEntries),
    /** Opens a task of the store, or the guide if the user hasn't started it. */
    handleStoreDetailSelection(storeExecutionId: number | string) {
      // The `store` of a target is this store's progress on it.
      const execution = storeExecutionTarget.data?.find(({ id }) => id === storeExecutionId)?.store;
      const isGuided =
        execution?.isRedirectToGuideline && execution.status === storeExecutionStatus.Pending;
      const view = isGuided ? stepViews.storeExecutionGuide : views.storeExecutionDetail;
      RedirectToView(view, { storeExecutionId });
    },
  };
}
