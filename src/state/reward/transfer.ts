import type { ApiConfig } from '#/api/api-config';
import { askServer } from '#/api/ask-server';
import { type PointsTransfer, type PointsTransferResult, RewardAPI } from '#/api/endpoints/rewards';
import { isSameId } from '#/domain/pricing/look-ups';
import { withLoader } from '../global/with-loader';
import { getErrandKey, sendOnce } from '../once';
import { showOverlayAction } from '../overlay/actions';
import { updateAllStoresData } from '../store/actions';
import type { StoreRecord } from '../store/types';
import type { AppThunk } from '../thunk';
import { submitForm } from '../user/form-calls';
import { noteSession } from '../user/session';

/** The new balances show wherever the stores do. */
const updateStoreDataArray =
  (
    { fromAccountId, toAccountId, points: moved }: PointsTransfer,
    { fromAccountPoints, toAccountPoints }: Partial<PointsTransferResult>,
  ): AppThunk =>
  (dispatch, getState) => {
    const update = (store: StoreRecord): StoreRecord => {
      const { points, storeId } = store;
      if (isSameId(storeId, fromAccountId))
        return { ...store, points: fromAccountPoints ?? points };
      if (isSameId(storeId, toAccountId)) {
        return { ...store, points: toAccountPoints ?? (points ?? 0) + Number(moved) };
      }
      return store;
    };
    const { allStores, currentStore } = getState().store;
    const stores = allStores?.map(update);
    const current = currentStore && update(currentStore);
    dispatch(updateAllStoresData({ allStores: stores, currentStore: current, stores }));
  };

/** What stores had before transfers whose answer was lost, by the transfer. */
const doubtful = new Map<string, number>();

type Transferred = Partial<PointsTransferResult>;

/**
 * What a transfer has led to of which nobody has heard: if the points have gone, the store has so much
 * less. Nothing when they haven't.
 */
async function settleDoubt(
  key: string,
  { fromAccountId: storeId, points, useRewardsBFF }: PointsTransfer,
  config: ApiConfig,
): Promise<Transferred | 'unknown' | undefined> {
  const before = doubtful.get(key);
  if (before === undefined) return undefined;
  const answer = await askServer(
    () => RewardAPI.getPoints({ storeId, useRewardsBFF }, config),
    (balance) => balance.points,
  );
  if (!('value' in answer)) return 'unknown';
  // The balance before is in whole points, which is all that can be transferred.
  const left = Math.floor(Number(answer.value));
  if (left !== before - Number(points)) return undefined;
  doubtful.delete(key);
  return { success: true, fromAccountPoints: left };
}

const sendPoints =
  (
    key: string,
    transfer: PointsTransfer,
    config: ApiConfig,
  ): AppThunk<Promise<Transferred | false>> =>
  async (_dispatch, getState) => {
    const earlier = await settleDoubt(key, transfer, config);
    if (earlier) return earlier !== 'unknown' && earlier;
    doubtful.delete(key);
    const before = getState().user.userRewardPoints;
    const { outcome, data } = await submitForm<PointsTransferResult>(
      RewardAPI.transferPoints(transfer, config),
    );
    if (outcome === 'taken') return data;
    if (outcome === 'refused' || data.success === false || before === undefined) return false;
    doubtful.set(key, before);
    const late = await settleDoubt(key, transfer, config);
    return late !== 'unknown' && (late ?? false);
  };

/** Gives points of one store to another of the same owner. */
export const transferPointAction = (transfer: PointsTransfer, config: ApiConfig) =>
  withLoader(async (dispatch): Promise<Transferred | false> => {
    const isSameSession = noteSession();
    const { fromAccountId: storeId, toAccountId, points } = transfer;
    const errand = { kind: 'transfer', storeId, goods: `${points} ${toAccountId}` };
    const key = getErrandKey(errand);
    const result = await sendOnce(errand, () => dispatch(sendPoints(key, transfer, config)));
    if (!isSameSession()) return false;
    if (!result) {
      dispatch(showOverlayAction());
      return false;
    }
    dispatch(updateStoreDataArray(transfer, result));
    return result;
  });
