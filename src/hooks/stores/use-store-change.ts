import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { useFeatureFlags as readSwitches } from '#/constants';
import { handleUserActivity } from '#/hooks/session/login-activity';
import { type SessionApi, useSessionApi } from '#/hooks/session/session-api';
import { getStoreExecutionTargetData } from '#/pending';
import { getCreditInfo } from '#/state/credit/loading';
import { isCurrentStore } from '#/state/current-store';
import { getOrderCreditAction } from '#/state/order/actions/order-services';
import type { RootState } from '#/state/root-state';
import { getRewardPointsAction } from '#/state/user/points';
import { invokeAsync } from '#/utils/deferred';
import { isEligibleForCreditManagement } from '#/utils/stores';
import { loadNotifications } from './load-notifications';
import { triggerGetCreditManagementData, useStore } from './use-store';

function loadCredit(api: SessionApi): void {
  const { currentStore } = api.getState().store;
  const flags = getRemoteFlags();
  const { isTurkey } = readSwitches(environment.API_SITE_ID);
  const isManaged = isEligibleForCreditManagement(
    flags.isBFFCreditManagementEnabled,
    currentStore?.afhStore,
    isTurkey,
  );
  if (currentStore && isManaged) triggerGetCreditManagementData(api, currentStore);
  if (flags.isCreditManagementEnabled) void api.dispatchApi(getOrderCreditAction);
  if (flags.CreditManagementCreditLimit) void api.dispatchApi(getCreditInfo);
}

function loadPoints({ dispatchApi }: SessionApi, storeId: string): void {
  if (CacheService.getCache(CONSTANTS.getPointsStoreId) === storeId) return;
  const { useRewardsBFF } = getRemoteFlags();
  void dispatchApi(getRewardPointsAction, { storeId, useRewardsBFF });
}

/** Users with an only store get these when they enter the app. */
function loadStoreExecution({ dispatchApi, getState }: SessionApi, storeId: string): void {
  const { global, store } = getState();
  const { Activities_StoreExecutionEnabled } = readConfiguration(global.featureFlags);
  if (!Activities_StoreExecutionEnabled || (store.storeLength ?? 0) < 2) return;
  void dispatchApi(getStoreExecutionTargetData, { storeId });
}

function loadStoreData(api: SessionApi, storeId: string): void {
  // By now the user may be in a third store, which has loads of its own.
  if (!isCurrentStore(api.getState(), storeId)) return;
  const firstLogin = CacheService.getCache<boolean>(CONSTANTS.enablePostPoints) ?? undefined;
  void handleUserActivity(api, { storeId, isLogin: true, firstLogin });
  loadCredit(api);
  loadPoints(api, storeId);
  void loadNotifications(api);
  loadStoreExecution(api, storeId);
}

/** The screen draws the new store first. */
const loadDelay = 200;

/**
 * Loads what belongs to the store that has become the current one. Every store picker has this hook;
 * the first one does the work for all.
 */
export function useStoreChange(): void {
  const api = useSessionApi();
  const { setStoreIdInCacheIfNotPresent } = useStore();
  const storeId = useSelector((state: RootState) => state.store.currentStore?.storeId);

  const follow = useEffectEvent((id: string) => {
    CacheService.setCache(CONSTANTS.pickerActiveStoreId, id);
    setStoreIdInCacheIfNotPresent(id);
    // Not called off with the picker: the next one finds the store taken care of.
    invokeAsync(() => loadStoreData(api, id), loadDelay);
  });
  useEffect(() => {
    if (storeId && CacheService.getCache(CONSTANTS.pickerActiveStoreId) !== storeId) {
      follow(storeId);
    }
  }, [storeId]);
}
