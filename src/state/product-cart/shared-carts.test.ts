import { GetCartAPI, PersistCart } from '#/api/endpoints/cart';
import { createDeferred } from '#/testing/deferred';
import { orderResultSeen, orderSent } from '../checkout/actions';
import { getWriteKey } from '../send-once';
import { cartEmptied, cartOrdered } from './actions';
import { emptyCartAction, updateCartAction } from './changes';
import {
  checkCart,
  clearPersistCategoryCartAction,
  GetCartAPIAction,
  persistCartUpdateAction,
} from './server-carts';
import { createCartStore, createProduct } from './testing/store';

const [crisps, nuts, biscuits, lemonade] = [1, 2, 3, 4] as const;
const products = [crisps, nuts, biscuits, lemonade].map((id) =>
  createProduct(id, 10, { routeTypeId: id === lemonade ? 'B' : 'A' }),
);
const flags = { isBffMultipleCartPersist: true };

type Quantities = Record<string, number>;

const success = { status: 200, request: { url: '' } } as const;

/** A server that keeps the carts of all stores, as the service does. */
function startServer() {
  const carts = new Map<string, { cartId: string; category: string; quantities: Quantities }>();
  let count = 0;
  const save = jest
    .spyOn(PersistCart, 'persistCartUpdate')
    .mockImplementation(async (storeId, _config, _isDisabled, { category, items }) => {
      const key = `${storeId} ${category}`;
      const cartId = carts.get(key)?.cartId ?? `c${++count}`;
      const quantities = Object.fromEntries(
        items.map(({ productId, quantity }) => [productId, quantity]),
      );
      carts.set(key, { cartId, category: String(category), quantities });
      return { ...success, data: { cartId } };
    });
  const load = jest.spyOn(GetCartAPI, 'getCart').mockImplementation(async (_, { STOREID }) => {
    const ofStore = [...carts].flatMap(([key, { quantities, ...cart }]) => {
      const items = Object.entries(quantities).map(([productId, quantity]) => ({
        productId,
        quantity,
      }));
      return key.startsWith(`${STOREID} `) && items.length > 0 ? [{ ...cart, items }] : [];
    });
    return { ...success, data: ofStore };
  });
  const respond = save.getMockImplementation()!;
  return {
    load,
    save,
    read: (key = 's1 A') => carts.get(key)?.quantities ?? {},
    replace(quantities: Quantities, key = 's1 A') {
      const cart = carts.get(key);
      if (cart) cart.quantities = quantities;
    },
    /** An order removes its cart. */
    order: (key = 's1 A') => carts.delete(key),
    /** Holds the next cart that is sent, before or after the server has saved it. */
    hold({ isSaved = false } = {}) {
      const arrived = createDeferred<void>();
      const released = createDeferred<void>();
      save.mockImplementationOnce(async (...request) => {
        const early = isSaved ? respond(...request) : undefined;
        arrived.resolve();
        await released.promise;
        return early ?? respond(...request);
      });
      return { arrived: arrived.promise, release: () => released.resolve() };
    },
    loseResponse: () =>
      save.mockImplementationOnce(async (...request) => {
        await respond(...request);
        throw new Error('The connection is lost');
      }),
  };
}

async function startPhone() {
  const phone = createCartStore({ API_URL_BFF: 'bff' });
  const refresh = () => phone.run(GetCartAPIAction, flags);
  const open = async (storeId: string) => {
    phone.goToStore(storeId);
    phone.loadCatalogue(products);
    await refresh();
  };
  await open('s1');
  return {
    ...phone,
    open,
    refresh,
    change(quantities: Quantities) {
      for (const item of products) {
        const quantity = quantities[item.id];
        if (quantity === undefined) continue;
        phone.dispatch(updateCartAction({ id: item.id, item, quantity, ...flags }));
      }
    },
    push: (storeId = 's1') =>
      phone.dispatch(persistCartUpdateAction('021', storeId, phone.getConfig(), phone.getCart())),
    read: (category = 'A'): Quantities => {
      const lines = phone.getCart().persistedCartData[category]?.productsData ?? [];
      return Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]));
    },
    getMark: (category = 'A') => phone.getCart().persistedCartData[category]?.isUpdatePending,
  };
}

let server: ReturnType<typeof startServer>;
beforeEach(() => {
  server = startServer();
});
afterEach(() => jest.restoreAllMocks());

/** Two phones that show the same cart. */
async function startPhones(quantities: Quantities) {
  const [one, other] = [await startPhone(), await startPhone()];
  one.change(quantities);
  await one.push();
  await other.refresh();
  return [one, other] as const;
}

describe('two phones that share a cart', () => {
  test.each<[string, Quantities, Quantities, Quantities]>([
    ['additions', { [nuts]: 4 }, { [biscuits]: 5 }, { [crisps]: 2, [nuts]: 4, [biscuits]: 5 }],
    ['a removal and an addition', { [nuts]: 0 }, { [biscuits]: 5 }, { [crisps]: 2, [biscuits]: 5 }],
    ['an addition and a removal', { [biscuits]: 5 }, { [nuts]: 0 }, { [crisps]: 2, [biscuits]: 5 }],
    ['a line changed by both', { [nuts]: 3 }, { [nuts]: 7 }, { [crisps]: 2, [nuts]: 7 }],
    ['a line removed by one', { [nuts]: 0 }, { [nuts]: 7 }, { [crisps]: 2, [nuts]: 7 }],
  ])('keep the changes of both: %s', async (_, first, second, expected) => {
    const [one, other] = await startPhones({ [crisps]: 2, [nuts]: 1 });
    one.change(first);
    other.change(second);
    await one.push();
    await other.push();
    expect(server.read()).toEqual(expected);
    await one.refresh();
    await other.refresh();
    expect([one.read(), other.read()]).toEqual([expected, expected]);
  });

  test('keep the changes of both when they save them at the same moment', async () => {
    const [one] = await startPhones({ [crisps]: 2 });
    one.change({ [nuts]: 4 });
    const request = server.hold();
    const pushed = one.push();
    await request.arrived;
    // The other phone has loaded the cart before, and saves it right after this one.
    const respond = server.load.getMockImplementation()!;
    server.load.mockImplementationOnce(async (...call) => {
      server.replace({ [crisps]: 2, [biscuits]: 5 });
      return respond(...call);
    });
    request.release();
    await pushed;
    expect(server.read()).toEqual({ [crisps]: 2, [nuts]: 4, [biscuits]: 5 });
  });

  test('can both start it', async () => {
    const [one, other] = [await startPhone(), await startPhone()];
    one.change({ [crisps]: 1 });
    other.change({ [crisps]: 2, [nuts]: 4 });
    await one.push();
    await other.push();
    await one.refresh();
    expect(one.read()).toEqual({ [crisps]: 2, [nuts]: 4 });
  });

  test('keep their changes when a response is lost', async () => {
    const [one, other] = await startPhones({ [crisps]: 2 });
    server.loseResponse();
    one.change({ [nuts]: 4, [biscuits]: 5 });
    await one.push();
    one.change({ [nuts]: 0 });
    other.change({ [crisps]: 3 });
    await other.push();
    await one.refresh();
    await one.push();
    expect(server.read()).toEqual({ [crisps]: 3, [biscuits]: 5 });
  });

  test('never replace what they could not load', async () => {
    const [one, other] = await startPhones({ [crisps]: 2 });
    one.change({ [nuts]: 4 });
    await one.push();
    other.change({ [biscuits]: 5 });
    server.load.mockResolvedValueOnce({ ...success, data: null as unknown as [] });
    await other.push();
    expect([other.getMark(), server.read()]).toEqual([true, { [crisps]: 2, [nuts]: 4 }]);
    await other.push();
    expect(server.read()).toEqual({ [crisps]: 2, [nuts]: 4, [biscuits]: 5 });
  });

  test.each([
    ['before the other adds a product', () => server.order()],
    [
      'while the other adds a product',
      () =>
        server.load.mockImplementationOnce(async (...request) => {
          const response = await server.load.getMockImplementation()!(...request);
          server.order();
          return response;
        }),
    ],
  ])('order it once: %s', async (_, order) => {
    const [, other] = await startPhones({ [crisps]: 2, [nuts]: 1 });
    other.change({ [biscuits]: 5, [nuts]: 3 });
    order();
    await other.push();
    expect(server.read()).toEqual({ [biscuits]: 5 });
    const { cartId } = other.getCart().persistedCartData.A ?? {};
    const check = await other.dispatch(checkCart(cartId, other.getConfig()));
    expect(check.isGone).toBe(true);
    await other.refresh();
    expect(other.read()).toEqual({ [biscuits]: 5 });
  });

  test('empty only what they show', async () => {
    const [one, other] = await startPhones({ [crisps]: 2 });
    other.change({ [nuts]: 4 });
    await other.push();
    expect(await one.run(clearPersistCategoryCartAction, { routeTypeId: 'A' })).toBe(true);
    await one.dispatch(emptyCartAction({ featureFlags: flags }));
    await one.refresh();
    expect([server.read(), one.read()]).toEqual([{ [nuts]: 4 }, { [nuts]: 4 }]);
  });
});

test('the changes of a store that the user has left join those of other phones', async () => {
  const [one, other] = await startPhones({ [crisps]: 2, [nuts]: 1 });
  one.change({ [biscuits]: 5, [nuts]: 0 });
  other.change({ [crisps]: 3 });
  await other.push();
  await one.open('s2');
  one.change({ [nuts]: 9 });
  await one.push('s1');
  await one.push('s2');
  const joined = { [crisps]: 3, [biscuits]: 5 };
  expect([server.read('s1 A'), server.read('s2 A')]).toEqual([joined, { [nuts]: 9 }]);
  await one.open('s1');
  expect(one.read()).toEqual(joined);
});

test('a change made during a request is sent after it, and to the same cart', async () => {
  const phone = await startPhone();
  const request = server.hold();
  phone.change({ [crisps]: 2 });
  const first = phone.push();
  await request.arrived;
  phone.change({ [crisps]: 5 });
  const second = phone.push();
  request.release();
  await Promise.all([first, second]);
  expect(server.save.mock.calls.map(([, , , { cartId }]) => cartId)).toEqual(['', 'c1']);
  expect([server.read(), phone.getMark()]).toEqual([{ [crisps]: 5 }, false]);
  await phone.push();
  expect(server.save).toHaveBeenCalledTimes(2);
});

test("a cart that is started again during the request isn't mistaken for the one that was sent", async () => {
  const phone = await startPhone();
  const request = server.hold();
  phone.change({ [crisps]: 2 });
  const pushed = phone.push();
  await request.arrived;
  phone.change({ [crisps]: 0 });
  const aMomentLater = Date.now() + 1_000;
  jest.spyOn(Date, 'now').mockReturnValue(aMomentLater);
  phone.change({ [crisps]: 3 });
  request.release();
  await pushed;
  expect(phone.getCart().persistedCartData.A).toMatchObject({
    cartId: 'c1',
    isUpdatePending: true,
  });
});

test("a failed request stays pending and doesn't delay others", async () => {
  const phone = await startPhone();
  phone.change({ [crisps]: 2, [lemonade]: 1 });
  server.save.mockRejectedValueOnce(new Error('offline'));
  await phone.push();
  expect([phone.getMark('A'), phone.getMark('B')].sort()).toEqual([false, true]);
  await phone.push();
  expect([phone.getMark('A'), phone.getMark('B')]).toEqual([false, false]);
});

type Phone = Awaited<ReturnType<typeof startPhone>>;
test.each([
  ['emptied', ({ dispatch }: Phone) => dispatch(emptyCartAction({ featureFlags: flags }))],
  ['ordered', ({ dispatch }: Phone) => dispatch(cartOrdered({ storeId: 's1', routeTypeId: 'A' }))],
  [
    'emptied, and then left for another store',
    async ({ dispatch, goToStore }: Phone) => {
      await dispatch(emptyCartAction({ featureFlags: flags }));
      goToStore('s2');
    },
  ],
])('a cart that is %s during the request is emptied on the server too', async (_, finish) => {
  const phone = await startPhone();
  const request = server.hold();
  phone.change({ [crisps]: 2 });
  const pushed = phone.push();
  await request.arrived;
  await finish(phone);
  request.release();
  await pushed;
  await phone.push();
  expect(server.read()).toEqual({});
});

test("a response for the previous store doesn't reach the next one", async () => {
  const phone = await startPhone();
  const request = server.hold();
  phone.change({ [crisps]: 2 });
  const pushed = phone.push();
  await request.arrived;
  await phone.open('s2');
  phone.change({ [crisps]: 1 });
  expect(phone.getCart().leftCarts).toMatchObject({ s1: { persistedCartData: { A: {} } } });
  request.release();
  await pushed;
  expect(phone.getCart().leftCarts).toEqual({});
  expect(phone.getCart().persistedCartData.A).toMatchObject({ isUpdatePending: true });
  expect(phone.getCart().persistedCartData.A?.cartId).toBeUndefined();
});

test('emptying a cart on the server returns whether it worked', async () => {
  const [phone] = await startPhones({ [crisps]: 2 });
  const clear = (disablePersistCartAPI = false) =>
    phone.run(clearPersistCategoryCartAction, { routeTypeId: 'A', disablePersistCartAPI });
  server.save.mockRejectedValueOnce(new Error('offline'));
  expect([await clear(), await clear(true)]).toEqual([false, true]);
  expect(server.read()).toEqual({ [crisps]: 2 });
  expect([await clear(), server.read()]).toEqual([true, {}]);
});

test('products that are added while the server empties a cart are still sent', async () => {
  const [phone] = await startPhones({ [crisps]: 2 });
  await phone.dispatch(emptyCartAction({ featureFlags: flags }));
  phone.dispatch(cartEmptied({ storeId: 's1', routeTypeId: 'A', cartId: 'c1' }));
  const request = server.hold();
  const pushed = phone.push();
  await request.arrived;
  phone.change({ [nuts]: 1 });
  request.release();
  await pushed;
  expect([phone.getCart().emptiedCarts, phone.getMark()]).toEqual([{}, true]);
  await phone.push();
  expect(server.read()).toEqual({ [nuts]: 1 });
});

test('a cart that was started before the server’s was loaded is merged with it, but not replaced', async () => {
  const [, other] = await startPhones({ [crisps]: 9, [nuts]: 4 });
  server.load.mockRejectedValueOnce(new Error('offline'));
  const phone = await startPhone();
  phone.change({ [crisps]: 1 });
  await phone.push();
  expect(server.read()).toEqual({ [crisps]: 9, [nuts]: 4 });
  await phone.refresh();
  await phone.push();
  await other.refresh();
  expect([phone.read(), other.read()]).toEqual(Array(2).fill({ [crisps]: 1, [nuts]: 4 }));
});

test('a cart that was ordered here stays until the user has seen the result of the order', async () => {
  const [phone] = await startPhones({ [crisps]: 2 });
  const key = getWriteKey({ kind: 'ALL', storeId: 's1', contentKey: '2 1' });
  phone.dispatch(orderSent({ key, sentAt: Date.now() }));
  server.order();
  await phone.refresh();
  expect(phone.read()).toEqual({ [crisps]: 2 });
  phone.dispatch(orderResultSeen({ key, ids: ['o1'] }));
  await phone.refresh();
  expect(phone.read()).toEqual({});
});

test('products that are added while the server’s carts are loading are newer than these', async () => {
  const [phone] = await startPhones({ [crisps]: 2 });
  const read = phone.refresh();
  phone.change({ [crisps]: 3 });
  await Promise.all([read, phone.push()]);
  expect([phone.read(), server.read()]).toEqual([{ [crisps]: 3 }, { [crisps]: 3 }]);
});
