import { useState } from 'react';
import {
  changeGiftChoice,
  countGifts,
  type GiftChoice,
  type GiftOffer,
} from '#/domain/pricing/cart/gift-choice';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { updateFreeProductsFromYListPromotionCartAction } from '#/state/product-cart/changes';
import type { YListFreeGoodsRecord } from '#/types/promotions';

/** The user's choice of gifts, initially the saved one. Changes only apply after they are saved. */
export function useGiftChoice(list: YListFreeGoodsRecord | undefined) {
  const { dispatch } = useReduxApi();
  const [choice, setChoice] = useState<GiftChoice>(list?.selectedFreeProducts ?? []);
  const limit = list?.freeProductQty ?? 0;
  const count = countGifts(choice);
  return {
    choice,
    count,
    limit,
    isComplete: count === limit,
    changeQuantity: (gift: GiftOffer, units: number) =>
      setChoice((current) => changeGiftChoice(current, gift, units, limit)),
    save: () => {
      const selectedFreeProducts = [...choice];
      const request = { selectedFreeProducts, promoId: list?.promoId };
      dispatch(updateFreeProductsFromYListPromotionCartAction(request));
    },
  };
}
