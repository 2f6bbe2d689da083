import { getRemoteFlags } from '#/api/remote-flags';
import { indexBy } from '#/domain/pricing/look-ups';
import type { CatalogueProductRecord, RecordId } from '#/domain/pricing/types';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/root-state';

/** Marks that tell which basket a quantity belongs to. Without a mark it is that of the goods. */
export interface BasketMarks {
  isRewardBasket?: boolean;
  isSuggestedOrder?: boolean;
  isDepositRack?: boolean;
  isReturn?: boolean;
}

type Baskets = Pick<RootState, 'productCart' | 'rewardCart'>;
type Lines = readonly { id: RecordId; quantity: number }[] | null | undefined;
type OrderedProduct = Pick<CatalogueProductRecord, 'id' | 'routeTypeId'>;

/** Basket of each mark. The first mark that is set counts. */
const baskets: [keyof BasketMarks, (state: Baskets) => Lines][] = [
  ['isRewardBasket', ({ rewardCart }) => rewardCart.rewardsData],
  ['isSuggestedOrder', ({ productCart }) => productCart.extraData.soWithQuantity],
  ['isDepositRack', ({ productCart }) => productCart.depositData],
  ['isReturn', ({ productCart }) => productCart.productReturns],
];

const findQuantity = (lines: Lines, id: RecordId): number =>
  indexBy(lines, 'id').get(id)?.quantity ?? 0;

export function readBasketQuantity(
  state: Baskets,
  { id, routeTypeId }: OrderedProduct,
  marks: BasketMarks = {},
): number {
  const basket = baskets.find(([mark]) => marks[mark]);
  if (basket) return findQuantity(basket[1](state), id);
  const { persistedCartData, productsData } = state.productCart;
  const shown = findQuantity(productsData, id);
  if (shown > 0 || routeTypeId === undefined || !getRemoteFlags().isBffMultipleCartPersist) {
    return shown;
  }
  return findQuantity(persistedCartData[routeTypeId]?.productsData, id);
}

/** What the basket holds of the product. Only a change of this number re-renders the caller. */
export function useBasketQuantity(product: OrderedProduct, marks?: BasketMarks): number {
  return useAppSelector((state) => readBasketQuantity(state, product, marks));
}
