/** @jest-environment node */
import type { CountryName } from '#/constants';
import { openShop, type Shop } from '#/hooks/basket/testing/shop';
import { renderHookInApp } from '#/testing/render';
import { useReturnProductCatalogue } from './use-return-product-catalogue';

let shop: Shop;
afterEach(() => shop.close());

test.each<[CountryName, boolean]>([
  ['Turkey', false],
  ['NewZealand', true],
])('%s: snacks can be returned with beverages: %s', async (country, canMix) => {
  shop = await openShop(country);
  const { result } = renderHookInApp(useReturnProductCatalogue, shop.store);
  const load = async () => {
    await shop.change(() => result.current.fetchData());
    return new Set(result.current.products.map(({ categoryType }) => categoryType?.toLowerCase()));
  };
  const all = await load();
  expect(all.size).toBe(2);
  await shop.fill({ 'Pacera Lemon, 750 ml x 12': 1 });
  expect(await load()).toEqual(canMix ? all : new Set(['beverages']));
});
