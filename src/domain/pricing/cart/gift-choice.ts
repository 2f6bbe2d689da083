import { isSameId } from '#/domain/pricing/look-ups';
import type {
  LineGiftRecord,
  PricedCartRecord,
  RecordId,
  SelectedFreeProductRecord,
  YListFreeGoodsRecord,
} from '#/domain/pricing/types';
import { sumOf, toNumber } from '#/utils/decimals';

/** What promotions add by themselves, for the whole cart and for single lines. */
export function listAutomaticGifts({
  cartproducts,
  freeProducts,
}: Pick<PricedCartRecord, 'cartproducts' | 'freeProducts'>): LineGiftRecord[] {
  const giftsOfLines = cartproducts.flatMap(({ freeProduct, product }) =>
    freeProduct && !product.isRewardProduct ? freeProduct : [],
  );
  return [...freeProducts, ...giftsOfLines];
}

export function isGiftChoiceComplete({
  freeProductQty,
  selectedFreeProducts,
  selectedFreeProductsCount,
}: YListFreeGoodsRecord): boolean {
  const chosen = sumOf(selectedFreeProducts, (gift) => toNumber(gift.freeProductQty));
  return chosen >= freeProductQty && (selectedFreeProductsCount || chosen) === freeProductQty;
}

/**
 * The lists that can be picked from. A promotion with two conditions has two lists, but takes only one
 * choice; and nobody can pick from a list that offers nothing.
 */
export function listGiftChoices(lists: readonly YListFreeGoodsRecord[]): YListFreeGoodsRecord[] {
  return lists.filter((list, index) => {
    const first = lists.findIndex(({ promoId }) => isSameId(promoId, list.promoId));
    return first === index && list.freeProducts.length > 0;
  });
}

/** The first list that the store has still to pick from. */
export function findOpenGiftList(
  lists: readonly YListFreeGoodsRecord[],
): YListFreeGoodsRecord | undefined {
  return listGiftChoices(lists).find((list) => !isGiftChoiceComplete(list));
}

/** The list that the user is led to: where all are complete the first one, to change it. */
export function findShownGiftList(
  lists: readonly YListFreeGoodsRecord[],
): YListFreeGoodsRecord | undefined {
  return findOpenGiftList(lists) ?? lists[0];
}

/** What the store picks from a list, in the order in which it was picked. */
export type GiftChoice = readonly SelectedFreeProductRecord[];

/** A product that a list offers, or that was picked from it. */
export type GiftOffer = Pick<SelectedFreeProductRecord, 'product' | 'promoId'>;

/** The picked units of one product, or of all. */
export function countGifts(choice: GiftChoice, id?: RecordId): number {
  const counted = id === undefined ? choice : choice.filter(({ product }) => product.id === id);
  return sumOf(counted, ({ freeProductQty }) => toNumber(freeProductQty));
}

/** The gifts of which there are more than before, with how many have come. */
export function listNewGifts(before: GiftChoice, after: GiftChoice): GiftChoice {
  const products = new Map(after.map(({ product }) => [product.id, product]));
  return [...products].flatMap(([id, product]) => {
    const freeProductQty = countGifts(after, id) - countGifts(before, id);
    return freeProductQty > 0 ? { product, freeProductQty } : [];
  });
}

/** The choice with so many units of one product. More than the limit it never becomes. */
export function changeGiftChoice(
  choice: GiftChoice,
  { product, promoId }: GiftOffer,
  units: number,
  limit: number,
): GiftChoice {
  const held = countGifts(choice, product.id);
  // A limit that has dropped below the choice must not keep anybody from lowering it.
  if (units > held && countGifts(choice) - held + units > limit) return choice;
  if (units <= 0) return choice.filter((gift) => gift.product.id !== product.id);
  const changed = { product, promoId, freeProductQty: units };
  if (held === 0) return [...choice, changed];
  return choice.map((gift) => (gift.product.id === product.id ? changed : gift));
}
