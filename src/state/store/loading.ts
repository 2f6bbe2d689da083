import type { ApiConfig } from '#/api/api-config';
import { AccountAPI } from '#/api/endpoints/account';
import { GSCAFApi, type PickedPhoto } from '#/api/endpoints/smart-order';
import { BillingKeys, responseStatus } from '#/constants';
import { formatCreditData } from '#/utils/credit/credit';
import { apiLoadingStart, apiLoadingStop } from '../global/actions';
import { orderCreditUpdate } from '../order/actions';
import type { AppThunk } from '../thunk';
import { gscafBrainStatusApiSuccess, nbaProgressReset, nbaProgressUpdate } from './actions';
import { noteCurrentStore } from './noted-store';
import type { StoreRecord, StoreState } from './types';

interface CreditRequest {
  /** The current one when none is given. */
  store?: StoreRecord;
  /** Ask by the store's own number instead of its payer's. */
  creditManagementV3?: boolean;
}

/**
 * What the store has on credit. The record held, and with it a block, stays until a new one is there:
 * the basket asks again and again, and nobody may order in between.
 */
export const fetchCreditInformationData =
  (
    { store, creditManagementV3 = false }: CreditRequest,
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    const { storeId: customerId, relatedStore } = store ?? getState().store.currentStore ?? {};
    const payerId = relatedStore?.find(({ typeCode }) => typeCode === BillingKeys.Payer)?.erpId;
    const query = creditManagementV3 ? { customerId } : { payerId };
    const answer = await AccountAPI.getCreditManagementData(
      query,
      config,
      creditManagementV3,
    ).catch(() => null);
    if (answer?.status !== responseStatus.OK || !isSameStore()) return;
    const record = Array.isArray(answer.data) ? answer.data[0] : answer.data;
    dispatch(orderCreditUpdate({ credit: formatCreditData(record) ?? undefined }));
  };

/** How far the store is with what it is advised to do next. */
export const fetchNBAData =
  ({ storeId }: { storeId: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    dispatch(apiLoadingStart());
    dispatch(nbaProgressReset());
    const answer = await AccountAPI.getNBAProgress({ storeId }, config).catch(() => null);
    if (answer?.status === responseStatus.OK && isSameStore()) {
      dispatch(nbaProgressUpdate(answer.data));
    }
    dispatch(apiLoadingStop());
  };

interface SmartOrderRequest {
  storeId: string;
  countryName: string;
}

export const getSmartOrderStatusAction =
  (
    request: SmartOrderRequest,
    config: ApiConfig,
  ): AppThunk<Promise<StoreState['smartOrderStatus'] | false>> =>
  async (dispatch, getState) => {
    const isSameStore = noteCurrentStore(getState);
    const answer = await GSCAFApi.getSmartOrderStatus(config, request).catch(() => null);
    if (answer?.status !== responseStatus.OK) return false;
    if (isSameStore()) dispatch(gscafBrainStatusApiSuccess(answer.data));
    return answer.data;
  };

interface PhotosRequest extends SmartOrderRequest {
  photos: readonly PickedPhoto[];
  siteId: string | number;
  txnId?: string;
  message: string;
}

/** Sends the photos of a store's shelves one after the other, all under the number that the first gets. */
export const sendSmartOrderImageAction =
  (
    { photos, txnId = '', ...request }: PhotosRequest,
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async () => {
    let transaction = txnId;
    for (const [index, photo] of photos.entries()) {
      const query = { ...request, txnId: transaction, isLast: index === photos.length - 1 };
      const answer = await GSCAFApi.sendSmartOrderImage(config, query, photo).catch(() => null);
      if (answer?.status !== responseStatus.OK) return false;
      transaction ||= answer.data.txnId ?? '';
    }
    return photos.length > 0;
  };
