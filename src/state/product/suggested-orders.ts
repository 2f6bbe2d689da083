import type { ApiConfig } from '#/api/api-config';
import { ProductAPI } from '#/api/endpoints/catalogue';
import { requestExternalService } from '#/api/external-services';
import { asList, type LoadFailure } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { APITimeoutTime, responseStatus } from '#/constants';
import type { SuggestedRecommendation } from '#/domain/pricing/types';
import { hasDataStale, hasDataStaleWithMinutes } from '#/utils/versions';
import type { Version } from '../global/types';
import { loadForStore } from '../load-for-store';
import { showLoadFailure } from '../overlay/actions';
import { getExtraData } from '../product-cart/snapshot';
import type { AppThunk } from '../thunk';
import {
  resetSuggestedOrder,
  suggestedOrderError,
  suggestedOrderRecommendations,
  suggestedSkuError,
  suggestedSkuSuccess,
} from './actions';
import type { SuggestedSKURecord } from './types';

interface SuggestedOrder {
  statusCode?: number;
  responseMessage?: string;
  products?: SuggestedRecommendation[];
}

interface SuggestedOrderRequest {
  /** The question as the service takes it. */
  payload?: { data: { query: string } };
  /** Hash of the question, by which the service finds a response that is prepared. */
  hashCode?: string;
  countryIdentifier?: string;
  /** The age up to which held recommendations do. */
  numMinutesToStale?: number;
}

/** Sends a request to the GraphQL service, which knows nothing of the other services' headers. */
export function GraphQLRequest(
  config: ApiConfig,
  { payload }: SuggestedOrderRequest,
  path: string,
): Promise<ApiResponse<unknown>> {
  return requestExternalService(config, {
    method: 'post',
    baseURL: config.CAF_API_URL || '',
    path,
    headers: {},
    data: payload?.data,
  });
}

export const SuggestedOrderAPI = {
  suggestedOrder(request: SuggestedOrderRequest, config: ApiConfig) {
    const { hashCode } = request;
    const query = hashCode ? `?sha256hash=${encodeURIComponent(hashCode)}` : '';
    return GraphQLRequest(config, request, `suggestedorder${query}`);
  },
};

/** The response stands at the top of the body, or one step down. */
function readSuggestedOrder(body: unknown): SuggestedRecommendation[] | undefined {
  const { data, productsByQuery } = body as {
    data?: { productsByQuery?: SuggestedOrder };
    productsByQuery?: SuggestedOrder;
  };
  const answer = data?.productsByQuery ?? productsByQuery;
  return answer?.statusCode === responseStatus.OK ? (answer.products ?? []) : undefined;
}

/** The service is slower than the others. */
const loadSuggestedOrder = (
  config: ApiConfig,
  ask: (timedConfig: ApiConfig) => Promise<ApiResponse<unknown>>,
  fail: (failure: LoadFailure) => AppThunk | undefined,
): AppThunk<Promise<SuggestedRecommendation[] | undefined>> =>
  loadForStore({
    name: 'suggestedOrder',
    config,
    request: () => ask({ ...config, timeout: APITimeoutTime }),
    select: readSuggestedOrder,
    onSuccess: (payload) => (dispatch, getState) => {
      const extraData = getExtraData(getState());
      dispatch(suggestedOrderRecommendations({ payload, extraData, isAPICall: true }));
    },
    onError: fail,
  });

const endSuggestedOrder =
  ({ message }: LoadFailure): AppThunk =>
  (dispatch, getState) => {
    const extraData = getExtraData(getState());
    dispatch(suggestedOrderError({ payload: message, extraData }));
  };

/** Asks the service itself. Recommendations that are young enough are given without a request. */
export const suggestedOrderAction =
  (
    request: SuggestedOrderRequest,
    config: ApiConfig,
  ): AppThunk<Promise<SuggestedRecommendation[] | null>> =>
  async (dispatch, getState) => {
    const { suggestedOrderLastFetched, allSuggestedRecommendations } = getState().product;
    if (!hasDataStaleWithMinutes(request, suggestedOrderLastFetched)) {
      return allSuggestedRecommendations;
    }
    const ask = (timedConfig: ApiConfig) => SuggestedOrderAPI.suggestedOrder(request, timedConfig);
    return (await dispatch(loadSuggestedOrder(config, ask, endSuggestedOrder))) ?? null;
  };

interface PreparedOrder {
  products?: SuggestedRecommendation[];
  /** Whether the service itself has to be asked, since nothing is prepared. */
  callPostCaf: boolean;
}

/** Asks for a response that was prepared for exactly this question. */
export const getSuggestedOrderAction =
  (
    request: SuggestedOrderRequest & { hashCode: string },
    config: ApiConfig,
  ): AppThunk<Promise<PreparedOrder | SuggestedRecommendation[] | null>> =>
  async (dispatch, getState) => {
    const { suggestedOrderLastFetched, allSuggestedRecommendations } = getState().product;
    if (!hasDataStaleWithMinutes(request, suggestedOrderLastFetched)) {
      return allSuggestedRecommendations;
    }
    let callPostCaf = false;
    const ask = (timedConfig: ApiConfig) => ProductAPI.getSuggestedOrder(request, timedConfig);
    const fail = (failure: LoadFailure) => {
      callPostCaf = failure.status === responseStatus.NOT_FOUND;
      return callPostCaf ? undefined : endPreparedOrder(failure);
    };
    const products = await dispatch(loadSuggestedOrder(config, ask, fail));
    return products || callPostCaf ? { products, callPostCaf } : null;
  };

const endPreparedOrder =
  (failure: LoadFailure): AppThunk =>
  (dispatch) => {
    dispatch(endSuggestedOrder(failure));
    // The service's own refusal comes with status 200, and means that it knows nothing of the store.
    if (failure.status !== responseStatus.OK) dispatch(showLoadFailure(failure));
  };

/** Recommendations that came with the products. */
export const suggestedOrderSuccessFailureAction =
  (recommendations: SuggestedRecommendation[] | undefined): AppThunk =>
  (dispatch, getState) => {
    const extraData = getExtraData(getState());
    dispatch(
      recommendations?.length
        ? suggestedOrderRecommendations({ payload: recommendations, extraData })
        : suggestedOrderError({ extraData }),
    );
  };

/** Empties the suggested order, for a country without the service. */
export const resetSuggestedOrderAction = (): AppThunk => (dispatch) => {
  dispatch(resetSuggestedOrder());
};

const endSuggestedSkus =
  (failure: LoadFailure): AppThunk =>
  (dispatch) => {
    dispatch(suggestedSkuError(failure.message));
    if (failure.isExpected) dispatch(showLoadFailure(failure));
  };

export const getSuggestedSKUsAction =
  (
    request: { versionToStale?: Version },
    config: ApiConfig,
  ): AppThunk<Promise<SuggestedSKURecord | null | undefined>> =>
  async (dispatch, getState) => {
    if (!config.STOREID) return null;
    const { versionToStale } = request;
    if (!hasDataStale(request, getState().product.suggestedSKUVersion)) return;
    return dispatch(
      loadForStore({
        name: 'suggestedSkus',
        config,
        request: () => ProductAPI.getSuggestedSKUs(config),
        select: ({ sku, description: skuDesc }) => {
          const skus = asList(sku);
          return skus && { skus, skuDesc };
        },
        onSuccess: (data) => suggestedSkuSuccess({ data, versionToStale }),
        onError: endSuggestedSkus,
      }),
    );
  };
