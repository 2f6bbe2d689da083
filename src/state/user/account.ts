import type { ApiConfig } from '#/api/api-config';
import { AccountAPI } from '#/api/endpoints/account';
import { responseStatus } from '#/constants';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import { isSameId } from '#/domain/pricing/look-ups';
import { invokeAsync } from '#/utils/deferred';
import { onlyOrders } from '#/utils/stores';
import { hasDataStale } from '#/utils/versions';
import { loadFulfilled } from '../loads/reducer';
import { fetchStoreError } from '../store/actions';
import { GetDefaultStore } from '../store/helpers';
import { type StoreOptions, type StoreRequest, updateAndFormatStoreData } from '../store/preparing';
import type { AppThunk } from '../thunk';
import { getAccountError, getAccountSuccess, getRewardPointSuccess } from './actions';
import { noteSession } from './session';
import type { AccountRecord } from './types';

export interface AccountOptions extends StoreOptions {
  skipCache?: boolean;
}

export interface AccountRequest extends StoreRequest {
  options?: AccountOptions;
  useRewardsBFF?: boolean;
  enableAccountBff?: boolean;
  /** Whether to ask the server in any case, whatever is held. */
  forceChange?: boolean;
  versionToStale?: string | number;
}

const errorDelay = 1_000;

/** The balance shown is that of the store that the user works in, not of the account's default one. */
const takePoints =
  ({ customers }: AccountRecord, request: AccountRequest, config: ApiConfig): AppThunk =>
  (dispatch, getState) => {
    const { storeType, currentStoreId = request.currentStoreId } = getState().store;
    const store = customers?.contact?.find((candidate) =>
      currentStoreId ? isSameId(candidate.storeId, currentStoreId) : candidate.default,
    );
    if (!store) return;
    const { enableGetPoints } = getCountryFlags(config.API_SITE_ID);
    const isBalanceKnown = !enableGetPoints && !onlyOrders(storeType);
    if (isBalanceKnown) dispatch(loadFulfilled('points'));
    if (!store.default || (isBalanceKnown && !request.useRewardsBFF)) {
      const { points, pointsSummary } = store;
      dispatch(getRewardPointSuccess({ points, pointsSummary }));
    }
  };

/** Notes a failed load. Only after a refusal can nobody work in the held stores any more. */
const reportFailure =
  (isRefused: boolean): AppThunk =>
  (dispatch, getState) => {
    dispatch(getAccountError());
    if (isRefused || !getState().user.userDetail) dispatch(fetchStoreError());
  };

type AccountResult = AccountRecord | typeof responseStatus.STORE_PERMISSION_UPDATED | false;

/** The user's account with its stores; what is held, as long as nobody says that it is out of date. */
export const getAccountAction =
  (request: AccountRequest, config: ApiConfig): AppThunk<Promise<AccountResult>> =>
  async (dispatch, getState) => {
    const { accountApiVersion, userDetail } = getState().user;
    const isHeld = userDetail && !hasDataStale(request, accountApiVersion);
    if (isHeld && request.forceChange !== true) return userDetail;

    const isSameSession = noteSession();
    const { enableAccountBff, options, useRewardsBFF, versionToStale } = request;
    const query = { enableAccountBff, skipCache: options?.skipCache ?? false };
    try {
      const answer = await AccountAPI.getAccount(query, { ...config });
      if (!isSameSession()) return false;
      if (answer.status !== responseStatus.OK) {
        // By then the next attempt may have succeeded.
        invokeAsync(() => {
          const isLatest = isSameSession() && getState().user.userDetail === userDetail;
          if (isLatest) dispatch(reportFailure(true));
        }, errorDelay);
        const isChanged = answer.data?.errorCode === responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117;
        return isChanged && responseStatus.STORE_PERMISSION_UPDATED;
      }
      const accountData = answer.data;
      const stores = accountData.customers?.contact ?? [];
      if (accountData.customers?.id && !GetDefaultStore(stores)) {
        // Its user may not work any more; with the account held until now they would go on.
        dispatch(getAccountSuccess({ accountData }));
        return accountData;
      }
      const storeData = dispatch(updateAndFormatStoreData(stores, request, config));
      dispatch(getAccountSuccess({ accountData, storeData, useRewardsBFF, versionToStale }));
      dispatch(takePoints(accountData, request, config));
      return accountData;
    } catch {
      if (isSameSession()) dispatch(reportFailure(false));
      return false;
    }
  };

/** Asks the server for the account without storing it: whether it still takes the user's token, and for whom. */
export const checkAccountAction =
  (
    { enableAccountBff }: Pick<AccountRequest, 'enableAccountBff'>,
    config: ApiConfig,
  ): AppThunk<Promise<{ isRefused: boolean; account?: AccountRecord }>> =>
  async () => {
    const answer = await AccountAPI.getAccount({ enableAccountBff }, config).catch(() => null);
    if (answer?.status === responseStatus.OK) return { isRefused: false, account: answer.data };
    const isChanged = answer?.data?.errorCode === responseStatus.CUSTOMER_STORE_UPDATE_ERROR_117;
    return { isRefused: answer?.status === responseStatus.UNAUTHORIZED && !isChanged };
  };
