import { CountrySiteId } from '#/constants';
import { GetFixedDiscountPercentage } from '#/domain/pricing/promotions/fixed-discounts';
import { GetLayeredPromotionPercentage } from '#/domain/pricing/promotions/layered';
import {
  type BuiltBasket,
  buildBasket,
  createLine,
  evaluateCart,
  promotionKinds,
  sites,
} from '#/domain/pricing/testing/baskets';
import { createRandom } from '#/domain/pricing/testing/random';
import { medianTime, report } from './measure';

const products = 2000;
const rules = 300;
const brands = 40;

/** A full basket of a store that has every kind of promotion. */
function createBasket(lines: number): BuiltBasket {
  const random = createRandom(7);
  const samples = Array.from({ length: products }, () => ({
    ...createLine(random),
    brand: random.int(1, brands),
    isSoldOut: false,
  }));
  return buildBasket({
    site: sites.indexOf(CountrySiteId.NewZealand),
    split: 3,
    places: 2,
    isTotalByLines: false,
    holdsConversion: false,
    isProductBff: false,
    welcomeDiscount: 5,
    voucher: 0,
    lines: samples.slice(0, lines),
    others: samples.slice(lines),
    returns: [],
    racks: [],
    promotions: Array.from({ length: rules }, () => ({
      kind: random.pick(promotionKinds),
      threshold: random.int(1, 60),
      percent: random.int(1, 30),
      first: random.int(0, products - 20),
      count: 20,
      brand: random.int(1, brands),
    })),
  });
}

/** All that the engine does when a quantity changes, the prices on 2,000 product cards included. */
function changeQuantity(basket: BuiltBasket, quantity: number): void {
  const lines = basket.lines.with(3, { ...basket.lines[3]!, quantity });
  evaluateCart({ ...basket, lines });
  for (const { id, discount } of basket.extraData.products ?? []) {
    GetLayeredPromotionPercentage(lines, discount?.promotion);
    GetFixedDiscountPercentage(id, lines, discount?.promotion?.fixedDiscount);
  }
}

function measure(lines: number): number {
  const basket = createBasket(lines);
  let quantity = 1;
  return medianTime(() => {
    quantity += 1;
    changeQuantity(basket, quantity);
  }, 200);
}

measure(200);
const time = measure(200);
const longer = measure(400);
const subject = `A quantity change: 200 lines, ${products} products, ${rules} rules`;
report(subject, `${time.toFixed(2)} ms`, 'at most 4 ms');
report('The same with 400 lines', `${(longer / time).toFixed(2)} x`, 'at most 2.2 x');
