import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { type LoadFailure, type RequestResult, requestSafely } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { checkInternetStatus } from '#/platform/connectivity';
import { isCurrentStore } from './current-store';
import {
  type LoadName,
  loadFailed,
  loadFulfilled,
  loadStarted,
  responseCached,
} from './loads/reducer';
import type { AppThunk } from './thunk';

type Dispatched = UnknownAction | AppThunk<unknown>;

interface StoreLoad<Body, Value> {
  name: LoadName;
  config: ApiConfig;
  request: () => Promise<ApiResponse<Body>>;
  /**
   * Returns the data from the body. If it returns `undefined` or `null` or throws, the load has
   * failed.
   */
  select: (body: Body) => Value;
  /** Returns the action that puts the data into the state. */
  onSuccess?: (value: NonNullable<Value>) => Dispatched;
  /** Return an action only if data must be removed from the state after an error. */
  onError?: (failure: LoadFailure) => Dispatched | undefined;
  /**
   * Parameters of a list that may be shown from the last response while the device is offline. Never
   * for data that an order depends on.
   */
  offlineKey?: object;
}

/** Caches a successful result. Offline, returns the cached one instead of an error. */
const withOfflineCache =
  <Value>(key: string, result: RequestResult<Value>): AppThunk<Promise<RequestResult<Value>>> =>
  async (dispatch, getState) => {
    if ('value' in result) {
      dispatch(responseCached({ key, value: result.value }));
      return result;
    }
    const value = getState().loads.cachedResponses[key] as NonNullable<Value> | undefined;
    const isOffline = value && !result.failure.status && !(await checkInternetStatus());
    return isOffline ? { value } : result;
  };

/**
 * Loads data of the current store:
 *
 *     export const getCreditInfo = (_request: object, config: ApiConfig) =>
 *       loadForStore({
 *         name: 'credit',
 *         config,
 *         request: () => CreditAPI.getCreditInfo(config),
 *         select: (records) => asList(records),
 *         onSuccess: (creditInfoData) => userCreditInfoSuccess({ creditInfoData }),
 *         onError: ({ message }) => userCreditInfoError(message),
 *       });
 *
 * Returns the data, or `undefined` when the load has failed or its response is stale: the user has
 * switched stores or signed out, or a newer request of the same load has started.
 */
export const loadForStore =
  <Body, Value>({
    name,
    config,
    request,
    select,
    onSuccess,
    onError,
    offlineKey,
  }: StoreLoad<Body, Value>): AppThunk<Promise<NonNullable<Value> | undefined>> =>
  async (dispatch, getState) => {
    if (!isCurrentStore(getState(), config.STOREID)) return;
    const { requestId } = dispatch(loadStarted(name)).payload;
    const isNewest = () => getState().loads.requestIds[name] === requestId;
    let failure: LoadFailure | undefined = { body: {}, isExpected: true };
    try {
      let result = await requestSafely(request, select);
      if (offlineKey && isNewest()) {
        const key = JSON.stringify([name, offlineKey]);
        result = await dispatch(withOfflineCache(key, result));
      }
      if ('failure' in result) failure = result.failure;
      if ('failure' in result || !isNewest()) return;
      if (onSuccess) dispatch(onSuccess(result.value));
      failure = undefined;
      // `onSuccess` may have started the load again.
      if (isNewest()) dispatch(loadFulfilled(name));
      return result.value;
    } finally {
      if (failure && isNewest()) {
        dispatch(loadFailed(name));
        const action = onError?.(failure);
        if (action) dispatch(action);
      }
    }
  };
