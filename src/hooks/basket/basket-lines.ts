import { environment } from '#/api/environment';
import { getRemoteFlags } from '#/api/remote-flags';
import { getCountryFlags } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import type { RootState } from '#/state/root-state';
import type { CartLineRecord, SuggestedOrderLineRecord } from '#/types/carts';
import type { RecordId } from '#/types/common';

type Basket = Pick<RootState, 'productCart'>;

/** All lines of the basket, also those of categories whose carts are not shown. */
export function getBasketLines({ productCart }: Basket): readonly CartLineRecord[] {
  const { persistedCartData, productsData } = productCart;
  return getRemoteFlags().isBffMultipleCartPersist
    ? Object.values(persistedCartData).flatMap((cart) => cart.productsData)
    : productsData;
}

/** Returns true if an order can contain only one category: goods of another replace the basket. */
export const isBasketOfOneCategory = (): boolean =>
  getCountryFlags(environment.API_SITE_ID).categorySwitchOnAddCart &&
  !getRemoteFlags().isBffMultipleCartPersist;

/**
 * Returns the lines that can be added to the basket together. If an order can contain only one
 * category, these are the lines of the basket's category. If there are none, they are those of the
 * first line's category, and the user has to confirm the change.
 */
export function getAddableLines<Line extends SuggestedOrderLineRecord>(
  lines: readonly Line[],
  basketRoute: RecordId | undefined,
): readonly Line[] {
  if (!isBasketOfOneCategory()) return lines;
  const findOfRoute = (route: RecordId | undefined) =>
    lines.filter(({ product }) => isSameId(product.routeTypeId, route));
  const ofBasket = findOfRoute(basketRoute);
  return ofBasket.length > 0 ? ofBasket : findOfRoute(lines[0]?.product.routeTypeId);
}
