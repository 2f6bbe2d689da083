import type { ApiConfig } from '#/api/api-config';
import { type PointsTransfer, type PointsTransferResult, RewardAPI } from '#/api/endpoints/rewards';
import { isSameId } from '#/domain/pricing/look-ups';
import { sendOnce } from '../once';
import { showOverlayAction } from '../overlay/actions';
import { updateAllStoresData } from '../store/actions';
import type { StoreRecord } from '../store/types';
import type { AppThunk } from '../thunk';
import { submitForm, withLoader } from '../user/form-calls';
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
  };

/** Gives points of one store to another of the same owner. */
export const transferPointAction = (transfer: PointsTransfer, config: ApiConfig) =>
  withLoader(async (dispatch): Promise<Partial<PointsTransferResult> | false> => {
    const isSameSession = noteSession();
    const { fromAccountId: storeId, toAccountId, points } = transfer;
    const errand = { kind: 'transfer', storeId, goods: `${points} ${toAccountId}` };
    const { outcome, data } = await sendOnce(errand, () =>
      submitForm<PointsTransferResult>(RewardAPI.transferPoints(transfer, config)),
    );
    if (!isSameSession()) return false;
    if (outcome !== 'taken') {
      dispatch(showOverlayAction());
      return false;
    }
    dispatch(updateStoreDataArray(transfer, data));
    return data;
  });
