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
  lastIds: { cart: 0, item: 0 },
}));
