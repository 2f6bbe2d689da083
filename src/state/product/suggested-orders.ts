import type { ApiConfig } from '#/api/api-config';
import { reportToSession } from '#/api/client';
import { ProductAPI } from '#/api/endpoints/catalogue';
import { type HttpAnswer, sendRequest } from '#/api/http';
import { APITimeoutTime, responseStatus } from '#/constants';
import type { SuggestedRecommendation } from '#/domain/pricing/types';
import { hasDataStale, hasDataStaleWithMinutes } from '#/utils/versions';
import { isCurrentStore } from '../current-store';
import type { Version } from '../global/types';
import { showOverlayAction } from '../overlay/actions';
import { getExtraData } from '../product-cart/snapshot';
import type { AppThunk } from '../thunk';
import {
  resetSuggestedOrder,
  suggestedOrderError,
  suggestedOrderRecommendations,
  suggestedSkuError,
  suggestedSkuSuccess,
} from './actions';
import { canShowOverlayAction } from './side-loads';
import type { SuggestedSKURecord } from './types';

interface SuggestedOrder {
  statusCode?: number;
  responseMessage?: string;
  products?: SuggestedRecommendation[];
}

interface SuggestedOrderRequest {
  /** The question as the service takes it. */
  payload?: { data: { query: string } };
  /** Its hash: by that the service knows an answer that is prepared. */
  hashCode?: string;
  countryIdentifier?: string;
  /** The age up to which held recommendations do. */
  numMinutesToStale?: number;
}

/** This service speaks GraphQL and knows nothing of the other services' headers. */
export async function GraphQLRequest(
  { CAF_API_URL, TOKEN, timeout }: ApiConfig,
  { payload }: SuggestedOrderRequest,
  path: string,
): Promise<HttpAnswer> {
  const answer = await sendRequest({
    method: 'post',
    baseURL: CAF_API_URL || '',
    path,
    headers: {
      'content-type': 'application/json',
      authorization: TOKEN ? `Bearer ${TOKEN}` : '',
    },
    data: payload?.data,
    timeout,
  });
  if (answer.status === responseStatus.UNAUTHORIZED) reportToSession(answer);
  else if (answer.status >= 300) throw answer.data;
  return answer;
}

export const SuggestedOrderAPI = {
  suggestedOrder(request: SuggestedOrderRequest, config: ApiConfig): Promise<HttpAnswer> {
    const { hashCode } = request;
    const query = hashCode ? `?sha256hash=${encodeURIComponent(hashCode)}` : '';
    return GraphQLRequest(config, request, `suggestedorder${query}`);
  },
};

/** The answer stands at the top of the body, or one step down. */
function readSuggestedOrder(body: unknown): SuggestedOrder | undefined {
  const { data, productsByQuery } = (body ?? {}) as {
    data?: { productsByQuery?: SuggestedOrder };
    productsByQuery?: SuggestedOrder;
  };
  return data?.productsByQuery ?? productsByQuery;
}

function readMessage(failure: unknown): string | undefined {
  const { message } = (failure ?? {}) as { message?: unknown };
  return typeof message === 'string' ? message : undefined;
}

/** Stores an answer; null where it brought no recommendations. */
const storeSuggestedOrder =
  (answer: SuggestedOrder | undefined): AppThunk<SuggestedRecommendation[] | null> =>
  (dispatch, getState) => {
    const extraData = getExtraData(getState());
    if (answer?.statusCode !== responseStatus.OK) {
      dispatch(suggestedOrderError({ payload: answer?.responseMessage, extraData }));
      return null;
    }
    const products = answer.products ?? [];
    dispatch(suggestedOrderRecommendations({ payload: products, extraData, isAPICall: true }));
    return products;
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
    const isCurrent = () => isCurrentStore(getState(), config.STOREID);
    try {
      const timedConfig = { ...config, timeout: APITimeoutTime };
      const { data } = await SuggestedOrderAPI.suggestedOrder(request, timedConfig);
      return isCurrent() ? dispatch(storeSuggestedOrder(readSuggestedOrder(data))) : null;
    } catch (failure) {
      const extraData = getExtraData(getState());
      if (isCurrent()) {
        dispatch(suggestedOrderError({ payload: readMessage(failure), extraData }));
      }
      return null;
    }
  };

interface PreparedOrder {
  products?: SuggestedRecommendation[];
  /** Nothing is prepared: the service itself has to be asked. */
  callPostCaf: boolean;
}

/** Asks for an answer that was prepared for exactly this question. */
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
    const isCurrent = () => isCurrentStore(getState(), config.STOREID);
    try {
      const timedConfig = { ...config, timeout: APITimeoutTime };
      const response = await ProductAPI.getSuggestedOrder(request, timedConfig);
      if (!isCurrent()) return null;
      const products = dispatch(storeSuggestedOrder(readSuggestedOrder(response.data)));
      if (!products && response.status !== responseStatus.OK) {
        dispatch(canShowOverlayAction(response));
      }
      return { products: products ?? [], callPostCaf: false };
    } catch (failure) {
      const { status } = (failure ?? {}) as { status?: number };
      if (status === responseStatus.NOT_FOUND) return { callPostCaf: true };
      if (isCurrent()) dispatch(showOverlayAction());
      return null;
    }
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

/** For a country without the service. */
export const resetSuggestedOrderAction = (): AppThunk => (dispatch) => {
  dispatch(resetSuggestedOrder());
};

export const getSuggestedSKUsAction =
  (
    request: { versionToStale?: Version },
    config: ApiConfig,
  ): AppThunk<Promise<SuggestedSKURecord | null | undefined>> =>
  async (dispatch, getState) => {
    if (!config.STOREID) return null;
    if (!hasDataStale(request, getState().product.suggestedSKUVersion)) return;
    const response = await ProductAPI.getSuggestedSKUs(config).catch(() => null);
    if (!isCurrentStore(getState(), config.STOREID)) return null;
    if (response?.status === responseStatus.OK && response.data.sku) {
      const data = { skus: response.data.sku, skuDesc: response.data.description };
      dispatch(suggestedSkuSuccess({ data, versionToStale: request.versionToStale }));
      return data;
    }
    if (!response) {
      dispatch(suggestedSkuError());
      return;
    }
    const isRefused = response.status !== responseStatus.OK;
    dispatch(suggestedSkuError(isRefused ? response.data?.message : undefined));
    if (isRefused) dispatch(canShowOverlayAction(response));
    return null;
  };
