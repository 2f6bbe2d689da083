import { useState } from 'react';
import type { CatalogueProductRecord, NumericText, RecordId } from '#/domain/pricing/types';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { type BasketMarks, useBasketQuantity } from '#/hooks/basket/use-basket-quantity';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useRewardCart } from '#/hooks/rewards/use-reward-cart';
import { updateSuggestedOrderCart } from '#/state/product-cart/actions';
import { changeCart } from '#/state/product-cart/changes';
import { createDebouncer } from '#/utils/deferred';

/** Milliseconds in which further presses on the add button count as one. */
const debounceMs = 100;

interface LocalQuantity extends BasketMarks {
  /** Id of the line in the basket. */
  id: RecordId;
  item: CatalogueProductRecord;
  suggestedUnits?: NumericText;
  isSuggestedSKUCarousel?: boolean;
}

/** The quantity of one line of any basket. The first one shows before the basket has it. */
export function useLocalQuantity({
  id,
  item,
  suggestedUnits,
  isSuggestedSKUCarousel,
  ...marks
}: LocalQuantity) {
  const { dispatch } = useReduxApi();
  const { handleMinimumQuantity, handleQuantityChange } = useProductCounter();
  const rewardCart = useRewardCart();
  const held = useBasketQuantity({ ...item, id }, marks);
  const [added, setAdded] = useState(0);
  const [adding] = useState(createDebouncer);

  const tellBasket = (quantity: number) => {
    const line = { id, item, quantity };
    if (marks.isRewardBasket) return rewardCart.handleQuantityChange(line);
    if (marks.isSuggestedOrder) {
      dispatch(changeCart(updateSuggestedOrderCart, { item: { id, quantity } }));
      return;
    }
    handleQuantityChange({
      ...line,
      isDepositInfoRack: marks.isDepositRack,
      isReturn: marks.isReturn,
      isSuggestedSKUCarousel: isSuggestedSKUCarousel && held === 0,
    });
  };

  const changeQuantity = (quantity: number) => {
    adding.cancel();
    tellBasket(quantity);
    // From here on the basket speaks: it may have refused the product.
    setAdded(0);
  };

  return {
    quantity: held || added,
    changeQuantity,
    handleAddToBasket: () => {
      const first = marks.isRewardBasket ? 1 : handleMinimumQuantity({ ...item, suggestedUnits });
      setAdded(first);
      adding.start(() => changeQuantity(first), debounceMs);
    },
  };
}
