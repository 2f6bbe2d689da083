import { useEffect, useEffectEvent, useState } from 'react';
import { growthBookFeatureFlags } from '#/constants';
import { useActivitySellMore } from '#/hooks/activities/use-activity-sell-more';
import { useActivitySellMoreData } from '#/hooks/activities/use-activity-sell-more-data';
import { useLoaderSellMore } from '#/hooks/activities/use-loader-sell-more';
import { useOcelisHooks } from '#/hooks/activities/use-ocelis';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useTarget } from '#/hooks/targets/use-target';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { selectAccessList, selectStoreId } from '#/state/selectors';
import { fetchNBAData } from '#/state/store/loading';
import { shownCards } from './OpportunitySection';

/** What the store can do in its own rooms: loads it for each store, and tells whether there is any. */
export function useOpportunities() {
  const store = useAppStore();
  const { Targets_Ocelis } = useFeatureFlagHook();
  const { enableSellMoreBFF, enableSellMoreBFFHomepage } = useGBFeatureFlagHook();
  const { getSellMoreBFF, sections } = useActivitySellMoreData();
  const { fetchedStoreExecutionList } = useOcelisHooks();
  const { isLoadingOcelisTarget, ocelisTargets } = useActivitySellMore();
  const isSellMoreLoading = useLoaderSellMore();
  const [showAllImprovements, setShowAllImprovements] = useState(false);
  const storeId = useAppSelector(selectStoreId);
  const sellMoreAccess = useAppSelector(selectAccessList)?.sell_more ?? true;
  const { firstPositionData, mustHaveProducts, racksAndCoolersData } = useAppSelector(
    (state) => state.activity,
  );

  const isOffered = enableSellMoreBFF && enableSellMoreBFFHomepage;
  const hasTasks = isOffered && Targets_Ocelis === true;
  const loadTasks = useEffectEvent(() => {
    if (hasTasks) void fetchedStoreExecutionList();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has tasks of its own
  useEffect(() => loadTasks(), [storeId, hasTasks]);

  const isWanted = isOffered && sellMoreAccess && sections.length > 0;
  const load = useEffectEvent(() => {
    if (isWanted && !isLoaded(store.getState(), 'perfectStore')) void getSellMoreBFF();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has data of its own, and the content says which
  useEffect(() => afterInteractions(() => load()), [storeId, isWanted]);

  const tasks = Targets_Ocelis && !isLoadingOcelisTarget ? ocelisTargets : [];
  return {
    loading: isOffered && (isSellMoreLoading || (hasTasks && isLoadingOcelisTarget)),
    hasOpportunities:
      Object.keys(firstPositionData).length > 0 ||
      [mustHaveProducts, racksAndCoolersData].some(({ data }) => Boolean(data?.length)),
    sellMoreAccess,
    eligibleForOcelisTarget: tasks.length > 0,
    /** The tasks with photos that show now. */
    shownTasks: tasks.slice(0, showAllImprovements ? undefined : shownCards),
    showAllImprovements,
    setShowAllImprovements,
  };
}

/** Loads what the store is advised to do next, unless its basket has done so. */
export function useNextActions(): void {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const isOn = useGBFeatureFlagHook().isOn(growthBookFeatureFlags.BFF_NBA_SERVICES);
  const storeId = useAppSelector(selectStoreId);
  const load = useEffectEvent(() => {
    if (!isOn || !storeId || isLoaded(store.getState(), 'nextActions')) return;
    void dispatchApi(fetchNBAData, { storeId });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has tasks of its own
  useEffect(() => load(), [isOn, storeId]);
}

/** Loads the sales targets of the store, unless another screen has them or is about to. */
export function useLoadAllTargets() {
  const { getAllTargets } = useTarget();
  const storeId = useAppSelector(selectStoreId);
  const targets = useAppSelector((state) => state.target.targets);
  const isWanted = useAppSelector(
    (state) => state.target.targets === null && !isLoaded(state, 'salesTargets'),
  );
  const load = useEffectEvent(() => {
    if (isWanted && storeId) void getAllTargets();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what another screen has asked for may fail
  useEffect(() => load(), [storeId, isWanted]);
  return { targetsLoading: targets === null, hasTargets: Boolean(targets?.length) };
}
