import type { ApiConfig } from '#/api/api-config';
import { type PointsTransfer, type PointsTransferResult, RewardAPI } from '#/api/endpoints/rewards';
import { asList, requestOrUndefined } from '#/api/request-safely';
import { TYPE_FILTERS } from '#/constants';
import { isSameId } from '#/domain/pricing/look-ups';
import { withLoader } from '../global/with-loader';
import { showOverlayAction } from '../overlay/actions';
import { updateAllStoresData } from '../store/actions';
import type { StoreRecord } from '../store/types';
import type { AppThunk } from '../thunk';
import {
  type Sent,
  sendWithoutDuplicates,
  withShortWait,
} from '../unconfirmed-writes/send-without-duplicates';
import { getRewardPointSuccess } from '../user/actions';
import { submitForm } from '../user/form-calls';
import { noteSession } from '../user/session';

/** The new balances show wherever the stores do. */
const updateStoreDataArray =
  (
    { fromAccountId, toAccountId }: PointsTransfer,
    { fromAccountPoints, toAccountPoints }: Partial<PointsTransferResult>,
  ): AppThunk =>
  (dispatch, getState) => {
    const update = (store: StoreRecord): StoreRecord => {
      const { points, storeId } = store;
      if (isSameId(storeId, fromAccountId))
        return { ...store, points: fromAccountPoints ?? points };
      if (isSameId(storeId, toAccountId)) return { ...store, points: toAccountPoints ?? points };
      return store;
    };
    const { allStores, currentStore } = getState().store;
    const stores = allStores?.map(update);
    const current = currentStore && update(currentStore);
    dispatch(updateAllStoresData({ allStores: stores, currentStore: current, stores }));
    if (typeof fromAccountPoints === 'number' && isSameId(current?.storeId, fromAccountId)) {
      dispatch(getRewardPointSuccess({ points: fromAccountPoints }));
    }
  };

type Transferred = Partial<PointsTransferResult>;

/** Number of movements to search: as many as a store has in a busy day. */
const searchedMovements = 50;

/** The movements that this transfer would bring. Other ones change the balance, too. */
const findTransfers = (
  { fromAccountId: storeId, toAccountId, points, useRewardsBFF }: PointsTransfer,
  config: ApiConfig,
) =>
  requestOrUndefined(
    () => {
      const args = { type: TYPE_FILTERS.ALL, offset: 0, order: 'desc', limit: searchedMovements };
      return RewardAPI.getPointsBreakdown({ storeId, useRewardsBFF, args }, withShortWait(config));
    },
    ({ data }) =>
      asList(data)
        ?.filter(({ metadata, points: change }) => {
          return Number(change) === -Number(points) && isSameId(metadata?.ToStoreUser, toAccountId);
        })
        .map(({ created, id }) => ({ id, date: created })),
  );

async function sendPoints(transfer: PointsTransfer, config: ApiConfig): Promise<Sent<Transferred>> {
  const call = RewardAPI.transferPoints(transfer, config);
  const { outcome, data } = await submitForm<PointsTransferResult>(call);
  return { outcome: data.success === false ? 'rejected' : outcome, data };
}

/** Deliveries may have changed the balances since points went of which nobody has heard. */
async function readBalances(
  { fromAccountId, toAccountId, useRewardsBFF }: PointsTransfer,
  config: ApiConfig,
): Promise<Transferred> {
  const [fromAccountPoints, toAccountPoints] = await Promise.all(
    [fromAccountId, toAccountId].map((storeId) =>
      requestOrUndefined(
        () => RewardAPI.getPoints({ storeId, useRewardsBFF }, withShortWait(config)),
        ({ points }) => points,
      ),
    ),
  );
  return { success: true, fromAccountPoints, toAccountPoints };
}

/** Gives points of one store to another of the same owner. */
export const transferPointAction = (transfer: PointsTransfer, config: ApiConfig) =>
  withLoader(async (dispatch): Promise<Transferred | false> => {
    const isSameSession = noteSession();
    const { fromAccountId: storeId, toAccountId, points } = transfer;
    const { outcome, data } = await dispatch(
      sendWithoutDuplicates({
        kind: 'transfer',
        storeId,
        contentKey: `${Number(points)} ${toAccountId}`,
        findEqual: () => findTransfers(transfer, config),
        send: () => sendPoints(transfer, config),
      }),
    );
    const result = outcome === 'accepted' && (data ?? (await readBalances(transfer, config)));
    if (!isSameSession()) return false;
    if (!result) {
      dispatch(showOverlayAction());
      return false;
    }
    dispatch(updateStoreDataArray(transfer, result));
    return result;
  });
