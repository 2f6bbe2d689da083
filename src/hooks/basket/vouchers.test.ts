/** @jest-environment node */
import { OrderAPI } from '#/api/endpoints/orders';
import type { CountryName } from '#/constants';
import { subtract, toNumber } from '#/utils/decimals';
import { findProductId, openShop, type Shop } from './testing/shop';
import { findVoucherObstacle } from './vouchers';

const crisps = 'Crunela Ready Salted, 150 g x 12';
const smallBags = 'Crunela Ready Salted, 45 g x 18';
const drinks = 'Pacera Lemon, 750 ml x 12';
const nuts = 'Nutmere Salted Peanuts, 150 g x 12';

let shop: Shop;
afterEach(async () => {
  jest.restoreAllMocks();
  await shop.close();
});

const readTotal = () => shop.getCart().summaryDataValues?.checkoutSummary.finalAmount ?? 0;
const listLines = () => shop.getCart().productsData.map(({ id }) => id);
const findObstacles = () =>
  shop
    .getCart()
    .extraData.rewardCartProducts?.map((voucher) =>
      findVoucherObstacle(shop.api.getState(), voucher),
    );
const useVouchers = () =>
  shop.change(async () => {
    for (const item of shop.getCart().extraData.rewardCartProducts ?? []) {
      shop.getShop().counter.handleQuantityChange({ id: item.id, item, quantity: 1 });
    }
  });

/** The store has claimed a free case of crisps, and a discount that goes with snacks. */
async function enter(country: CountryName) {
  shop = await openShop(country);
  const claimed = { orderType: 'REWARDS', status: 'REDEEMED', freeGoodRewardFlag: true };
  await shop.change(() => shop.getShop().getAllOrders(claimed));
}

describe.each<[country: CountryName, discount: number, orderCount: number]>([
  ['NewZealand', 25, 2],
  ['Poland', 50, 1],
  ['Portugal', 15, 2],
])('%s: vouchers go with a basket of snacks and drinks', (country, discount, orderCount) => {
  test.each([
    [crisps, drinks],
    [drinks, crisps],
  ])('that began with %s', async (...labels) => {
    await enter(country);
    for (const label of labels) await shop.fill({ [label]: 6 });
    const total = readTotal();
    expect(findObstacles()).toEqual([undefined, undefined]);
    await useVouchers();
    expect(subtract(total, readTotal())).toBe(discount);

    await shop.fill({ [crisps]: 0 });
    expect(listLines()).toEqual([findProductId(drinks)]);
    expect(shop.getCart().config.hasFreeRewardRemoved).toBe(true);
    expect(findObstacles()).toEqual(['otherOrder', 'otherOrder']);

    await shop.fill({ [crisps]: 6 });
    await useVouchers();
    await shop.prepareCheckout();
    const { estimatedPoints, externalEstimatedPoints } = shop.api.getState().order;
    const submit = jest.spyOn(OrderAPI, 'submitOrder');
    expect(await shop.checkOut()).toMatchObject({
      success: true,
      estimatedPoints: toNumber(estimatedPoints) + toNumber(externalEstimatedPoints),
    });
    expect(submit.mock.calls[0]?.[0].request).toHaveLength(orderCount);
  });
});

test('where a basket has one category, vouchers go with theirs', async () => {
  await enter('Mexico');
  await shop.fill({ [drinks]: 6 });
  expect(findObstacles()).toEqual(['otherOrder', 'otherOrder']);
  await shop.fill({ [drinks]: 0, [crisps]: 6 });
  expect(findObstacles()).toEqual([undefined, undefined]);
  await useVouchers();
  expect(await shop.checkOut()).toMatchObject({ success: true });
});

test('where gifts and claimed products exclude each other, only a new gift removes a voucher', async () => {
  await enter('Spain');
  const readVouchers = () => listLines().filter((id) => typeof id === 'string').length;
  const readRemoval = () => {
    const { hasFreeProductRemoved, hasFreeRewardRemoved } = shop.getCart().config;
    return [readVouchers(), hasFreeRewardRemoved, hasFreeProductRemoved];
  };
  await shop.fill({ [crisps]: 5 });
  expect(shop.getCart().totalFreeProducts).toBe(1);
  await useVouchers();
  await shop.fill({ [drinks]: 1 });
  expect(readRemoval()).toEqual([2, false, false]);
  await shop.fill({ [crisps]: 10 });
  // A discount can be combined with gifts.
  expect(readRemoval()).toEqual([1, true, false]);

  await shop.fill({ [crisps]: 0, [drinks]: 0, [nuts]: 9 });
  const readGifts = () => shop.getCart().cartProducts.freeProducts.length;
  expect(readGifts()).toBe(1);
  const [voucher] = shop.getCart().extraData.rewardCartProducts ?? [];
  await shop.change(async () =>
    shop.getShop().counter.handleQuantityChange({ id: voucher!.id, item: voucher, quantity: 1 }),
  );
  expect([readGifts(), ...readRemoval()]).toEqual([0, 1, false, true]);
  await shop.fill({ [nuts]: 10 });
  expect([readGifts(), ...readRemoval()]).toEqual([0, 1, false, false]);
});

test('a discount stays in the basket when it exceeds the goods', async () => {
  await enter('NewZealand');
  await shop.fill({ [drinks]: 6, [smallBags]: 3 });
  await useVouchers();
  expect(listLines()).toHaveLength(4);
  await shop.fill({ [smallBags]: 1 });
  expect(listLines()).toHaveLength(4);
  expect(findObstacles()).toEqual([undefined, 'notAllowed']);
});

test('where the basket has no taxes, a discount needs as much in goods', async () => {
  await enter('Turkey');
  await shop.fill({ [crisps]: 1 });
  expect(findObstacles()).toEqual([undefined, 'notAllowed']);
  await shop.fill({ [crisps]: 2 });
  expect(findObstacles()).toEqual([undefined, undefined]);
});
