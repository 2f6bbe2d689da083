import type { BackendContext } from '../context';
import { routeState } from '../state';

/** The cart of one category of a store. */
export interface SavedCart {
  cartId: string;
  /** Route type of the cart. */
  category: string;
  updatedAt: string;
  items: { itemId: number; productId: string; quantity: number }[];
}

/** Carts by store id and category. */
export const getCarts = routeState(() => ({
  carts: new Map<string, Map<string, SavedCart>>(),
  /** Ids of carts that were ordered. */
  ordered: new Set<unknown>(),
  lastIds: { cart: 0, item: 0 },
}));

/** Removes a cart that was ordered. Another device may still show it, but can't order it again. */
export function closeCart(context: BackendContext, storeId: string, cartId: unknown): void {
  const { carts, ordered } = getCarts(context);
  if (!cartId) return;
  ordered.add(cartId);
  const ofStore = carts.get(storeId);
  for (const [category, cart] of ofStore ?? []) {
    if (cart.cartId === cartId) ofStore?.delete(category);
  }
}
