import { CountrySiteId } from '#/constants';
import { buildBasket, createLine, promotionKinds, sites } from '#/domain/pricing/testing/baskets';
import { createRandom } from '#/domain/pricing/testing/random';
import {
  addPrevOrderToCart,
  cartUpdateSuccess,
  productsFormattedSuccess,
} from '#/state/product-cart/actions';
import { productCartReducer } from '#/state/product-cart/reducer';
import type { CartState } from '#/state/product-cart/types';
import { medianTime, report } from './measure';

const products = 2000;
const rules = 300;
const brands = 40;

/** The cart of a store that has every kind of promotion, with the catalogue in it. */
function fillCart(lines: number): CartState {
  const random = createRandom(7);
  const samples = Array.from({ length: products }, () => ({
    ...createLine(random),
    brand: random.int(1, brands),
    isSoldOut: false,
  }));
  const basket = buildBasket({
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
  const { extraData } = basket;
  const catalogue = { products: extraData.products, isProductBff: true };
  const loaded = productCartReducer(
    undefined,
    productsFormattedSuccess({ payload: catalogue, extraData }),
  );
  return productCartReducer(loaded, addPrevOrderToCart({ payload: { products: basket.lines } }));
}

function measure(lines: number): number {
  let state = fillCart(lines);
  const line = state.productsData[3]!;
  const { extraData } = state;
  let quantity = 1;
  return medianTime(() => {
    quantity = (quantity % 90) + 1;
    const payload = { id: line.id, item: line.item, quantity, isNewDesignEnabled: true };
    state = productCartReducer(state, cartUpdateSuccess({ payload, extraData }));
  }, 200);
}

measure(200);
const time = measure(200);
const longer = measure(400);
const subject = `A press on plus: 200 lines, ${products} products, ${rules} rules`;
report(subject, `${time.toFixed(2)} ms`, 'at most 4 ms');
report('The same with 400 lines', `${(longer / time).toFixed(2)} x`, 'at most 2.2 x');
