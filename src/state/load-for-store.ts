import type { UnknownAction } from '@reduxjs/toolkit';
import type { ApiConfig } from '#/api/api-config';
import { type LoadFailure, type RequestResult, requestSafely } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { checkInternetStatus } from '#/platform/connectivity';
import { isCurrentStore } from './current-store';
import { type LoadName, loadFailed, loadStarted, responseCached } from './loads/reducer';
import type { AppThunk } from './thunk';

type Dispatched = UnknownAction | AppThunk<unknown>;

interface StoreLoad<Body, Value> {
  name: LoadName;
  config: ApiConfig;
  request: () => Promise<ApiResponse<Body>>;
  /** Takes out of the body what is wanted. Nothing, or an exception, makes the load a failed one. */
  select: (body: Body) => Value;
  /** Puts the value into the state. */
  onSuccess?: (value: NonNullable<Value>) => Dispatched;
  /** Notes the failure. Leaves alone what is held, unless it must not be shown any longer. */
  onError?: (failure: LoadFailure) => Dispatched | undefined;
  /**
   * What is asked, for lists that can be read again without a connection: as long as the device is
   * offline, the last response to the same question stands in. Never for what an order depends on.
   */
  offlineKey?: object;
}

/** Keeps a response, or finds the one that stands in for it. */
const withLastAnswer =
  <Value>(
    name: LoadName,
    asked: object,
    outcome: RequestResult<Value>,
  ): AppThunk<Promise<RequestResult<Value>>> =>
  async (dispatch, getState) => {
    const question = JSON.stringify([name, asked]);
    if ('value' in outcome) {
      dispatch(responseCached({ question, value: outcome.value }));
      return outcome;
    }
    const value = getState().loads.cachedResponses[question] as NonNullable<Value> | undefined;
    const isOutOfReach = value && !outcome.failure.status && !(await checkInternetStatus());
    return isOutOfReach ? { value } : outcome;
  };

/**
 * The one way to load something for the current store:
 *
 *     export const getCreditInfo = (_request: object, config: ApiConfig) =>
 *       loadForStore({
 *         name: 'credit',
 *         config,
 *         ask: () => CreditAPI.getCreditInfo(config),
 *         read: (records) => asList(records),
 *         take: (creditInfoData) => userCreditInfoSuccess({ creditInfoData }),
 *         fail: ({ message }) => userCreditInfoError(message),
 *       });
 *
 * Gives what was loaded; nothing when the load has failed, or when nobody waits for it any more: the
 * user is in another store or has left, or the same load has been started again.
 */
export const loadForStore =
  <Body, Value>({
    name,
    config,
    request: ask,
    select: read,
    onSuccess: take,
    onError: fail,
    offlineKey: asked,
  }: StoreLoad<Body, Value>): AppThunk<Promise<NonNullable<Value> | undefined>> =>
  async (dispatch, getState) => {
    if (!isCurrentStore(getState(), config.STOREID)) return;
    const { question } = dispatch(loadStarted(name)).payload;
    const isWanted = () => getState().loads.requestIds[name] === question;
    let failure: LoadFailure | undefined = { body: {}, isExpected: true };
    try {
      let outcome = await requestSafely(ask, read);
      if (asked && isWanted()) outcome = await dispatch(withLastAnswer(name, asked, outcome));
      if ('failure' in outcome) failure = outcome.failure;
      if ('failure' in outcome || !isWanted()) return;
      if (take) dispatch(take(outcome.value));
      failure = undefined;
      return outcome.value;
    } finally {
      if (failure && isWanted()) {
        dispatch(loadFailed(name));
        const reaction = fail?.(failure);
        if (reaction) dispatch(reaction);
      }
    }
  };
