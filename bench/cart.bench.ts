import {
  addPrevOrderToCart,
  cartUpdateSuccess,
  productsFormattedSuccess,
} from '#/state/product-cart/actions';
import { productCartReducer } from '#/state/product-cart/reducer';
import type { CartState } from '#/state/product-cart/types';
import { busyStore, createBusyBasket } from './busy-basket';
import { medianTime, reportGrowth } from './measure';

/** Creates the cart's state, including the catalogue. */
function fillCart(count: number): CartState {
  const { extraData, lines } = createBusyBasket(count);
  const catalogue = { products: extraData.products, isProductBff: true };
  const loaded = productCartReducer(
    undefined,
    productsFormattedSuccess({ payload: catalogue, extraData }),
  );
  return productCartReducer(loaded, addPrevOrderToCart({ payload: { products: lines } }));
}

reportGrowth(`A press on plus: 200 lines, ${busyStore}`, (lines) => {
  let state = fillCart(lines);
  const line = state.productsData[3]!;
  const { extraData } = state;
  let quantity = 1;
  return medianTime(() => {
    quantity = (quantity % 90) + 1;
    const payload = { id: line.id, item: line.item, quantity, isNewDesignEnabled: true };
    state = productCartReducer(state, cartUpdateSuccess({ payload, extraData }));
  }, 200);
});
