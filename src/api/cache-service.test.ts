import { CacheService, CONSTANTS } from './cache-service';

test('entries are copies, and neither null nor a value without a JSON form replaces them', () => {
  const { updatedProductList: key } = CONSTANTS;
  CacheService.setCache(key, { a: 1 });
  const read = CacheService.getCache<{ a: number }>(key);
  if (read) read.a = 2;

  const cycle: { self?: object } = {};
  cycle.self = cycle;
  for (const value of [null, undefined, Number.NaN, cycle]) CacheService.setCache(key, value);
  expect(CacheService.getCache(key)).toEqual({ a: 1 });

  CacheService.setCache(key, false);
  expect([CacheService.has(key), CacheService.getCache(key)]).toEqual([true, false]);
  CacheService.deleteCache(key);
  expect([CacheService.has(key), CacheService.getCache(key)]).toEqual([false, null]);
});
