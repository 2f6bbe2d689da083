import { GetFixedDiscountPercentage } from '#/domain/pricing/promotions/fixed-discounts';
import { GetLayeredPromotionPercentage } from '#/domain/pricing/promotions/layered';
import { type BuiltBasket, evaluateCart } from '#/domain/pricing/testing/baskets';
import { busyStore, createBusyBasket } from './busy-basket';
import { medianTime, reportGrowth } from './measure';

/** All calculations after a change of a quantity, including the prices on all product cards. */
function changeQuantity(basket: BuiltBasket, quantity: number): void {
  const lines = basket.lines.with(3, { ...basket.lines[3]!, quantity });
  evaluateCart({ ...basket, lines });
  for (const { id, discount } of basket.extraData.products ?? []) {
    GetLayeredPromotionPercentage(lines, discount?.promotion);
    GetFixedDiscountPercentage(id, lines, discount?.promotion?.fixedDiscount);
  }
}

reportGrowth(`A quantity change: 200 lines, ${busyStore}`, (lines) => {
  const basket = createBusyBasket(lines);
  let quantity = 1;
  return medianTime(() => {
    quantity += 1;
    changeQuantity(basket, quantity);
  }, 200);
});
