import { act } from '@testing-library/react-native';
import { growthBook } from '#/api/remote-flags';
import { growthBookFeatureFlags as keys, PromoConditionType, PromotionType } from '#/constants';
import { updateCartAction } from '#/state/product-cart/changes';
import { createCartStore, createProduct } from '#/state/product-cart/testing/store';
import { renderHookInApp } from '#/testing/render';
import { useProductCardPrice } from './use-product-card-price';

const promo = {
  type: PromotionType.FixedPercentDiscount,
  fields: [{ buy_qty: 3 }, { fixed_discount: 10 }],
};
/** 10 % off from 3 units of the brand on. */
const fixedDiscount = {
  promo,
  promoId: 'brand',
  promoCondition: [{ type: PromoConditionType.Brand, id: 'b' }],
  fixedPricing: { price: 9, discount: 1, discountPercent: 10 },
};
const fields = { brandId: 'b', discount: { promotion: { fixedDiscount } } };
const crisps = createProduct(1, 10, { ...fields, routeTypeId: 'A' });
const nuts = createProduct(2, 10, { ...fields, routeTypeId: 'A' });
const lemonade = createProduct(3, 10, { ...fields, routeTypeId: 'B' });

test('the price on a card depends on the cart that its product would be added to', () => {
  growthBook.setFeatures({ [keys.BFF_MULTIPLE_CART_PERSIST]: { defaultValue: true } });
  const store = createCartStore();
  store.loadCatalogue([crisps, nuts, lemonade], { isBffMultipleCartPersist: true });
  const { result } = renderHookInApp(
    () => [crisps, nuts, lemonade].map((product) => useProductCardPrice(product).price),
    store,
  );
  expect(result.current).toEqual([10, 10, 10]);
  act(() => {
    store.dispatch(
      updateCartAction({ id: 1, item: crisps, quantity: 2, isBffMultipleCartPersist: true }),
    );
  });
  expect(result.current).toEqual([10, 9, 10]);
});
