import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useTranslate } from '#/i18n/use-translate';
import type { BagChange } from '#/state/reward-cart/bag';
import { emptyCartAction, updateCartAction } from '#/state/reward-cart/changes';
import type { RecordId } from '#/types/common';

type BagLine = Pick<BagChange, 'id' | 'item'>;

/** Returns the functions that change the reward bag. Its content is in the Redux state. */
export function useRewardCart() {
  const { dispatchApi } = useReduxApi();
  const { RewardsViewTranslation } = useTranslate();
  const pointsLabel = RewardsViewTranslation.Order_Content_Pts;
  return {
    /** Adds one more of a reward. */
    handleAddToBasket: ({ callBack, ...line }: BagLine & { callBack?: () => void }) => {
      dispatchApi(updateCartAction, { ...line, quantity: 1, isAdd: true, pointsLabel });
      callBack?.();
    },
    /** Changes the quantity of a reward; 0 takes it out. */
    handleQuantityChange: ({ id, item, quantity }: BagLine & { quantity: number }) =>
      dispatchApi(updateCartAction, { id, item, quantity, pointsLabel }),
    handleDeleteItem: ({ id }: { id: RecordId }) =>
      dispatchApi(updateCartAction, { id, quantity: 0, pointsLabel }),
    handleEmptyCart: () => dispatchApi(emptyCartAction),
  };
}
