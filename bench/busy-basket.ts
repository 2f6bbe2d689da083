import { CountrySiteId } from '#/constants';
import {
  type BuiltBasket,
  buildBasket,
  createLine,
  promotionKinds,
  sites,
} from '#/domain/pricing/testing/baskets';
import { createRandom } from '#/domain/pricing/testing/random';

const products = 2000;
const rules = 300;
const brands = 40;

export const busyStore = `${products} products, ${rules} rules`;

/** Creates a basket with this many lines, in a store with every type of promotion. */
export function createBusyBasket(lines: number): BuiltBasket {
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
    isOrderUnitPrice: false,
    isProductBff: false,
    welcomeDiscount: 5,
    voucher: 0,
    lines: samples.slice(0, lines),
    others: samples.slice(lines),
    returns: [],
    containers: [],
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
