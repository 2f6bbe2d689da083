import { CacheService, CONSTANTS } from '#/api/cache-service';
import { isSameId } from '#/domain/pricing/look-ups';
import { updateRewardCartAction } from '../checkout/order-cart';
import type { AppThunk } from '../thunk';
import { changeCurrentStore } from './actions';
import { emptyProductCart } from './preparing';
import type { StoreRecord } from './types';

interface StoreChange {
  store: StoreRecord;
  /** Id of the store that is left. */
  currentStore?: string;
  /** The caller sees to the baskets. */
  excludeCartOperation?: boolean;
  /** The user's balance is taken from the store's record. */
  fetchPointsFromAccount?: boolean;
}

/** Makes another store the current one. Every change of the store goes this way. */
export const setCurrentStore =
  ({ store, currentStore, excludeCartOperation, fetchPointsFromAccount }: StoreChange): AppThunk =>
  (dispatch) => {
    const isOther = !isSameId(store.storeId, currentStore);
    // Quantities that have not reached the basket of the one store are nothing for that of the next.
    if (isOther) CacheService.deleteCache(CONSTANTS.updatedProductList);
    // Choosing the same store again keeps the balance: the record is as old as the account's last load.
    dispatch(
      changeCurrentStore({ ...store, fetchPointsFromAccount: isOther && fetchPointsFromAccount }),
    );
    if (!isOther || excludeCartOperation) return;
    dispatch(emptyProductCart());
    dispatch(updateRewardCartAction([]));
  };
