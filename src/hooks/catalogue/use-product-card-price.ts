import { shallowEqual } from 'react-redux';
import { getRemoteFlags } from '#/api/remote-flags';
import { type CardPriceRecord, getProductCardPrice } from '#/domain/pricing/cart/card-price';
import { isSameId, keep } from '#/domain/pricing/look-ups';
import { GetLayeredPromotionPercentage } from '#/domain/pricing/promotions/layered';
import type { CartLineRecord, CatalogueProductRecord } from '#/domain/pricing/types';
import { useAppSelector } from '#/state/hooks';
import { getRouteTypeId } from '#/state/product-cart/category-carts';
import type { CartState } from '#/state/product-cart/types';

const noLines: readonly CartLineRecord[] = [];

/**
 * The cart that a product is priced in. Where each category has a cart of its own, only that of the
 * product's category counts.
 */
function getSurroundingCart(
  { cartProducts, extraData, persistedCartData, productsData, splitOrderDetails }: CartState,
  { routeTypeId }: CatalogueProductRecord,
) {
  const isShown =
    !getRemoteFlags().isBffMultipleCartPersist ||
    routeTypeId === undefined ||
    isSameId(routeTypeId, getRouteTypeId(productsData));
  return isShown
    ? { extraData, pricedLines: cartProducts.cartproducts, productsData, splitOrderDetails }
    : { extraData, productsData: persistedCartData[routeTypeId]?.productsData ?? noLines };
}

interface PriceRequest {
  quantity?: number | null;
  isReturn?: boolean;
}

/**
 * The price of a product on its card. Each card asks at every change of the whole state, so prices
 * are kept until the cart changes.
 */
export function findCardPrice(
  productCart: CartState,
  product: CatalogueProductRecord,
  { quantity, isReturn = false }: PriceRequest,
): CardPriceRecord {
  const prices = keep(
    productCart,
    `prices of ${quantity ?? 'the usual quantity'}, ${isReturn ? 'returned' : 'sold'}`,
    () => new Map<CatalogueProductRecord, CardPriceRecord>(),
  );
  const known = prices.get(product);
  if (known) return known;
  const cart = getSurroundingCart(productCart, product);
  const price = getProductCardPrice({ product, quantity, isReturn, cart });
  prices.set(product, price);
  return price;
}

/**
 * What the basket would charge for the product: the prices of every card, list row and page that
 * shows one. Without a quantity it speaks of what the basket holds, else of the least order.
 */
export function useProductCardPrice(
  product: CatalogueProductRecord,
  request: PriceRequest = {},
): CardPriceRecord {
  return useAppSelector(
    ({ productCart }) => findCardPrice(productCart, product, request),
    shallowEqual,
  );
}

/** The percent of its layered discount that the product has reached; 0 for none. */
export function useLayeredPercent(product: CatalogueProductRecord): number {
  return useAppSelector(({ productCart }) => {
    const { productsData } = getSurroundingCart(productCart, product);
    const { promotion } = product.discount ?? {};
    return GetLayeredPromotionPercentage(productsData, promotion).discountPercent ?? 0;
  });
}
