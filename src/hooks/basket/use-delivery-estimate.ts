import { useRef } from 'react';
import { readConfiguration } from '#/api/configuration-values';
import { getRemoteFlags } from '#/api/remote-flags';
import { responseStatus } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useAuth } from '#/hooks/session/use-auth';
import { useAppStore } from '#/state/hooks';
import { emptyDeliveryDatesAction } from '#/state/order/actions';
import {
  getDeliveryDataAction,
  getDeliveryEstimateDateAction,
  getDeliveryMetaDataAction,
} from '#/state/order/deliveries';
import { getEstimatedPointsAction } from '#/state/order/terms';
import { selectBasketRoute } from '#/state/selectors';
import type { DeliveryDateRecord } from '#/types/orders';

/** The response of the delivery service: dates, 401 if the session has expired, or undefined. */
type DeliveryDates = DeliveryDateRecord[] | typeof responseStatus.UNAUTHORIZED | undefined;

/** Loads the next delivery dates, the minimum order, and the points that the order would earn. */
export function useDeliveryEstimate() {
  const store = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { authenticateAutoLogin } = useAuth();
  const isRetrying = useRef(false);

  const getStoreId = () => store.getState().store.currentStore?.storeId ?? '';

  const loadDates = async (isV1: boolean, isV2: boolean): Promise<DeliveryDates> => {
    const result = await dispatchApi(getDeliveryEstimateDateAction, {
      params: { storeId: getStoreId(), routeTypeId: selectBasketRoute(store.getState()) },
      isBFFDeliveryEstimateV1Enabled: isV1,
      isBFFDeliveryEstimateV2Enabled: isV2,
    });
    return Array.isArray(result) || result === responseStatus.UNAUTHORIZED ? result : undefined;
  };

  /** If the session has expired, signs in again and retries once with the main API. */
  const fetchEstimateDate = async (result: DeliveryDates): Promise<DeliveryDates> => {
    if (result !== responseStatus.UNAUTHORIZED || isRetrying.current) return result;
    isRetrying.current = true;
    await authenticateAutoLogin({ value: null, canRedirect: false });
    const dates = await loadDates(false, false);
    isRetrying.current = false;
    return dates;
  };

  return {
    getDeliveryEstimate: async (isBFFDeliveryEstimateV1Enabled = false) =>
      fetchEstimateDate(
        await loadDates(
          isBFFDeliveryEstimateV1Enabled,
          getRemoteFlags().isBFFDeliveryEstimateV2Enabled,
        ),
      ),
    fetchEstimateDate,
    getDeliveryEstimatePoints: () => {
      const { useRewardsBFF } = getRemoteFlags();
      return dispatchApi(getEstimatedPointsAction, { useRewardsBFF });
    },
    getDeliveryOrderCriteriaMet: () =>
      dispatchApi(getDeliveryDataAction, { storeId: getStoreId() }),
    emptyDeliveryDateAction: () => {
      dispatch(emptyDeliveryDatesAction());
    },
    getDeliveryMetaData: () => {
      const { isBFFDeliveryEstimateEnabled, isBFFDeliveryEstimateV2Enabled } = getRemoteFlags();
      return dispatchApi(getDeliveryMetaDataAction, {
        isBFFDeliveryEstimateEnabled,
        isBFFDeliveryEstimateV2Enabled,
      });
    },
  };
}

/**
 * Loads whether the minimum order is waived because the criteria of this delivery are already met.
 */
export function useMOVDisable(setLoading: (isLoading: boolean) => void) {
  const store = useAppStore();
  const { getDeliveryOrderCriteriaMet } = useDeliveryEstimate();
  return {
    /** Returns whether the minimum order is waived; null if the request fails. */
    disableMOVInSecondAndSubsequentOrders: async (): Promise<boolean | null> => {
      const configuration = readConfiguration(store.getState().global.featureFlags);
      if (!configuration.Basket_RemoveMOVInSecondAndSubsequentOrders) return false;
      setLoading(true);
      const isMet = await getDeliveryOrderCriteriaMet();
      setLoading(false);
      return isMet;
    },
  };
}
