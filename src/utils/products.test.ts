import { getAnnouncementsBannerColors, getPromotionBannerColors } from './banner-colors';
import {
  GetPercentAndValue,
  getChunkData,
  getProductUnitPrice,
  getResponseOrderIds,
} from './products';
import { createAddress } from './rewards';

test('chunks of products', () => {
  const products = [1, 2, 3, 4, 5, 6].map((id) => ({ id, inStock: id !== 2, outStock: id === 2 }));
  const [, , three, four, five] = products;
  expect(getChunkData(products)).toEqual([
    [products[0], three],
    [four, five],
  ]);
  expect(getChunkData(products.slice(0, 3), 4, false, 2, true)).toEqual([
    products.slice(0, 2),
    [three],
  ]);
  expect(getChunkData(products, 4, true, 0)).toHaveLength(4);
  expect(getChunkData(undefined)).toEqual([]);
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.999);
  expect(getChunkData(products, 4, false, 0, true)).toEqual(products.slice(1, 5));
  random.mockRestore();
});

test('prices', () => {
  const format = (price: number) => `$${price}`;
  expect(getProductUnitPrice(1.5, 2, 3, format)).toBe('$1.5');
  expect(getProductUnitPrice(0, undefined, 3, format)).toBe('$3');
  expect(getProductUnitPrice(null, null, 0, format)).toBe('');
  expect(GetPercentAndValue(20, 15, 0)).toEqual({ value: 3, percent: 15 });
  expect(GetPercentAndValue(20, undefined, '5')).toEqual({ value: 5, percent: 25 });
  expect(GetPercentAndValue(0, 0, 0)).toEqual({ value: 0, percent: 0 });
});

test('order numbers are joined to one string', () => {
  expect(getResponseOrderIds([{ orderId: 'A1' }, {}, { orderId: 'A2' }])).toBe('A1,A2');
});

test('the address of a reward order', () => {
  const store = { isSelected: false };
  const home = { isSelected: true, data: { city: 'Izmir' } };
  const phoneNumber = '555';
  expect(createAddress({ addresses: [store, home], phoneNumber })).toEqual({
    city: 'Izmir',
    phoneNumber,
  });
  const friend = { isSelected: true, data: { city: 'Izmir', phoneNumber: '777' } };
  expect(createAddress({ addresses: [friend], phoneNumber }).phoneNumber).toBe('777');
  expect(createAddress({ addresses: [{ isSelected: true }], phoneNumber })).toEqual({});
  expect(
    createAddress({
      data: { IDNumber: 'K4820917L', DOB: '1990-02-01' },
      visaRewardType: 'digital',
    }),
  ).toMatchObject({ IDNumber: 'K4820917L', DOB: '1990-02-01', rewardFormat: 'digital' });
});

test('banner colours', () => {
  const parameter = (key: string, value: string) => ({ key, value });
  expect(getPromotionBannerColors([parameter('background-color', ' transparent ')])).toMatchObject({
    isTransparent: true,
  });
  expect(getPromotionBannerColors([parameter('background-color', '#FFFFFF')])).toMatchObject({
    isTransparent: false,
  });
  expect(getPromotionBannerColors([])).toMatchObject({ backgroundColor: '', isTransparent: true });
  const parameters = [parameter('textColor', 'red'), parameter('title_color', 'blue')];
  expect(getAnnouncementsBannerColors(parameters)).toMatchObject({ textColor: 'red' });
});
