import { openDatabase } from './open-database';
import {
  calculateCacheAge,
  isValidCachedProduct,
  loadProductCache,
  saveProductCache,
} from './product-cache';
import { clearResponses } from './response-cache';
import { createMemoryDatabase } from './testing/memory-database';

const { database, rows } = createMemoryDatabase();
jest.mock('./open-database');

const createCatalogue = (count: number) => ({
  metadata: { allProducts: undefined, snackImage: 'snacks.webp' },
  products: Array.from({ length: count }, (_, id) => ({ id, displayName: `"Café",\n[${id}]` })),
});

beforeEach(() => {
  rows.clear();
  jest.mocked(openDatabase).mockResolvedValue(database);
});

test('without a database there is no cache, and the next call tries again', async () => {
  jest.mocked(openDatabase).mockRejectedValueOnce(new Error('The disk is full'));
  await saveProductCache(createCatalogue(1), 'A');
  expect(await loadProductCache('A')).toBeNull();
  expect(openDatabase).toHaveBeenCalledTimes(2);
});

test('the last catalogue of each store is returned unchanged', async () => {
  const catalogue = createCatalogue(600);
  await saveProductCache(createCatalogue(2), 'A');
  await saveProductCache(catalogue, 'A');
  await saveProductCache(createCatalogue(1), 'B');
  await saveProductCache(createCatalogue(1), '');
  expect(rows.size).toBe(2);
  const record = await loadProductCache('A');
  expect(record?.data).toEqual(JSON.parse(JSON.stringify(catalogue)));
  expect(record?.metadata).toMatchObject({ cacheId: 'product_A' });
  expect(await loadProductCache('C')).toBeNull();
});

test('a sign-out deletes all responses, even one that is still being written', async () => {
  await saveProductCache(createCatalogue(1), 'A');
  const late = saveProductCache(createCatalogue(600), 'B');
  await clearResponses();
  await late;
  expect(rows.size).toBe(0);
});

test('an unreadable text leads to a record without data', async () => {
  const lastUpdated = '2025-03-01T21:04:05.123Z';
  rows.set('product_A', { id: '1', json_data: '{"products":[', last_updated: lastUpdated });
  expect(await loadProductCache('A')).toMatchObject({ data: null, metadata: { lastUpdated } });
});

describe('the age of a record', () => {
  const now = Date.parse('2025-03-02T12:00:00Z');
  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  test.each([
    [0, '0s', true],
    [59, '59s', true],
    [2 * 3600 + 30, '2h', true],
    [4 * 3600 - 1, '3h 59m', true],
    [4 * 3600, '4h', false],
    [86_400 + 310, '1d 5m', false],
  ])('%d seconds: %s', (seconds, age, isFresh) => {
    const lastUpdated = new Date(now - seconds * 1_000).toISOString();
    const record = { data: {}, metadata: { lastUpdated, timestamp: 0, cacheId: '', id: null } };
    expect(calculateCacheAge(lastUpdated)).toBe(age);
    expect(isValidCachedProduct(record, 3)).toBe(isFresh);
    expect(isValidCachedProduct(record, 0)).toBe(false);
  });

  test('an invalid time has no age', () => expect(calculateCacheAge('yesterday')).toBeNull());
});
