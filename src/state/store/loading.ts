import type { ApiConfig } from '#/api/api-config';
import { AccountAPI } from '#/api/endpoints/account';
import { GSCAFApi } from '#/api/endpoints/smart-order';
import { asFilled, requestOrUndefined } from '#/api/request-safely';
import { BillingKeys } from '#/constants';
import type { LocalFile } from '#/platform/upload/types';
import type { CreditRecord } from '#/types/account';
import type { StoreRecord } from '#/types/stores';
import { formatCreditData } from '#/utils/credit/credit';
import { loadForStore } from '../load-for-store';
import { orderCreditUpdate } from '../order/actions';
import type { AppThunk } from '../thunk';
import { gscafBrainStatusApiSuccess, nbaProgressReset, nbaProgressUpdate } from './actions';
import type { StoreState } from './types';

interface CreditRequest {
  /** The store to request; by default the current one. */
  store?: StoreRecord;
  /** True to use the store's own number instead of its payer's. */
  creditManagementV3?: boolean;
}

/** The third version responds with a list, which is empty for a store without credit. */
function readCredit(body: CreditRecord | CreditRecord[]) {
  const [record] = Array.isArray(body) ? body : [body];
  const isKnown = record ? asFilled(record) : Array.isArray(body);
  return isKnown ? { credit: formatCreditData(record) ?? undefined } : undefined;
}

/**
 * Loads the credit of the store. The current record stays until the new one is loaded, and with it
 * a block: the basket repeats this request often, and the user must not be able to order in
 * between.
 */
export const fetchCreditInformationData =
  (
    { store, creditManagementV3 = false }: CreditRequest,
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { storeId: customerId, relatedStore } = store ?? getState().store.currentStore ?? {};
    const payerId = relatedStore?.find(({ typeCode }) => typeCode === BillingKeys.Payer)?.erpId;
    const query = creditManagementV3 ? { customerId } : { payerId };
    await dispatch(
      loadForStore({
        name: 'creditRecord',
        config,
        request: () => AccountAPI.getCreditManagementData(query, config, creditManagementV3),
        select: readCredit,
        onSuccess: orderCreditUpdate,
      }),
    );
  };

/** Loads the progress of the recommended next actions. Runs in the background. */
export const fetchNBAData =
  ({ storeId }: { storeId: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(nbaProgressReset());
    await dispatch(
      loadForStore({
        name: 'nextActions',
        config,
        request: () => AccountAPI.getNBAProgress({ storeId }, config),
        select: (progress) => progress.data && progress,
        onSuccess: nbaProgressUpdate,
      }),
    );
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
  async (dispatch) => {
    const status = await dispatch(
      loadForStore({
        name: 'smartOrderStatus',
        config,
        request: () => GSCAFApi.getSmartOrderStatus(config, request),
        select: (response) => response.data && response,
        onSuccess: gscafBrainStatusApiSuccess,
      }),
    );
    return status ?? false;
  };

interface PhotosRequest extends SmartOrderRequest {
  photos: readonly LocalFile[];
  siteId: string | number;
  txnId?: string;
  message: string;
}

/**
 * Uploads photos of a store's shelves one after the other, all with the transaction number of the
 * first response.
 */
export const sendSmartOrderImageAction =
  (
    { photos, txnId = '', ...request }: PhotosRequest,
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async () => {
    let transaction = txnId;
    for (const [index, photo] of photos.entries()) {
      const query = { ...request, txnId: transaction, isLast: index === photos.length - 1 };
      const taken = await requestOrUndefined(
        () => GSCAFApi.sendSmartOrderImage(config, query, photo),
        (body) => body ?? {},
      );
      if (!taken) return false;
      transaction ||= taken.txnId ?? '';
    }
    return photos.length > 0;
  };
