import { isSameId } from '#/domain/pricing/look-ups';
import type { YListFreeGoodsRecord } from '#/domain/pricing/types';
import { readNumber, sumOf } from '#/utils/decimals';

export function isGiftChoiceComplete({
  freeProductQty,
  selectedFreeProducts,
  selectedFreeProductsCount,
}: YListFreeGoodsRecord): boolean {
  const chosen = sumOf(selectedFreeProducts, (gift) => readNumber(gift.freeProductQty));
  return chosen >= freeProductQty && (selectedFreeProductsCount || chosen) === freeProductQty;
}

/**
 * The first list that the store has still to pick from. A promotion with two conditions has two lists,
 * but takes only one choice; and nobody can pick from a list that offers nothing.
 */
export function findOpenGiftList(
  lists: readonly YListFreeGoodsRecord[],
): YListFreeGoodsRecord | undefined {
  return lists.find((list, index) => {
    const first = lists.findIndex(({ promoId }) => isSameId(promoId, list.promoId));
    return first === index && list.freeProducts.length > 0 && !isGiftChoiceComplete(list);
  });
}
