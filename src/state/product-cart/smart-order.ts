import type { ApiConfig } from '#/api/api-config';
import { GSCAFApi, type SmartOrderBudget } from '#/api/endpoints/smart-order';
import { parseFailure } from '#/api/failures';
import { asFilled } from '#/api/request-safely';
import type { SuccessResponse } from '#/api/response';
import { responseStatus } from '#/constants';
import type { SmartOrderRecord } from '#/types/carts';
import { isCurrentStore } from '../current-store';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import {
  gscafBrainFetchOrderError,
  gscafBrainFetchOrderSuccess,
  gscafBrainSendBudgetError,
  gscafBrainSendBudgetSuccess,
} from './actions';

/** Loads the order that was calculated from photos of the store's shelves. */
export const getSmartOrderAction =
  (
    request: { storeId: string; countryName: string },
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const order = await dispatch(
      loadForStore({
        name: 'smartOrder',
        config: { ...config, STOREID: request.storeId },
        request: () => GSCAFApi.getSmartOrder(config, request),
        select: asFilled,
        onSuccess: gscafBrainFetchOrderSuccess,
        onError: ({ message }) => gscafBrainFetchOrderError(message),
      }),
    );
    return order !== undefined;
  };

/** The service has accepted the budget only when the `status` in the body is 200 as well. */
export const sendSmartOrderBudgetAction =
  (
    request: SmartOrderBudget,
    config: ApiConfig,
  ): AppThunk<Promise<SuccessResponse<SmartOrderRecord & { status?: number }> | false>> =>
  async (dispatch, getState) => {
    try {
      const response = await GSCAFApi.sendSmartOrderRevisedBudget(config, request);
      if (!isCurrentStore(getState(), request.storeId)) return false;
      if (response.status === responseStatus.OK && Array.isArray(response.data?.products)) {
        dispatch(gscafBrainSendBudgetSuccess(response.data));
        return response;
      }
      dispatch(gscafBrainSendBudgetError(response.data));
    } catch (error) {
      dispatch(gscafBrainSendBudgetError(parseFailure(error).body));
    }
    return false;
  };
