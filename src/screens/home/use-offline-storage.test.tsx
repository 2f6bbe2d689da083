import { growthBook } from '#/api/remote-flags';
import { getLocalItem } from '#/api/storage';
import { growthBookFeatureFlags } from '#/constants';
import { renderHookInApp } from '#/testing/render';
import { useOfflineStorage } from './use-offline-storage';

const cached = 'enable_Offline_Cache_Products';

test('a background run finds its settings if the user has one store', () => {
  growthBook.setFeatures({
    [growthBookFeatureFlags.ENABLE_OFFLINE_CACHE_PRODUCTS]: { defaultValue: true },
  });
  const stores = [{ storeId: 'A' }, { storeId: 'B' }];
  renderHookInApp(() => useOfflineStorage(), { store: { allStores: stores } });
  expect([getLocalItem('background_fetch_enabled'), getLocalItem(cached)]).toEqual(['true', null]);
  renderHookInApp(() => useOfflineStorage(), { store: { allStores: stores.slice(1) } });
  expect(getLocalItem(cached)).toBe(true);
});
