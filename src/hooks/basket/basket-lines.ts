import { getRemoteFlags } from '#/api/remote-flags';
import type { CartLineRecord, RecordId } from '#/domain/pricing/types';
import type { RootState } from '#/state/root-state';

type Basket = Pick<RootState, 'productCart'>;

/** All lines of the basket, also those of categories whose carts are not shown. */
export function getBasketLines({ productCart }: Basket): readonly CartLineRecord[] {
  const { persistedCartData, productsData } = productCart;
  return getRemoteFlags().isBffMultipleCartPersist
    ? Object.values(persistedCartData).flatMap((cart) => cart.productsData)
    : productsData;
}

/** The category of the shown cart, by its goods: claimed rewards may come from another one. */
export function getShownCategory({ productCart }: Basket): {
  routeTypeId?: RecordId;
  cartId?: RecordId;
} {
  const { cartProducts, persistedCartData } = productCart;
  const goods = cartProducts.cartproducts.find(({ product }) => !product.isRewardProduct);
  const routeTypeId = goods?.product.routeTypeId;
  if (routeTypeId === undefined) return {};
  return { routeTypeId, cartId: persistedCartData[routeTypeId]?.cartId };
}
