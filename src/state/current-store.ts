import { CacheService } from '#/api/cache-service';
import type { RootState } from './root-state';

/**
 * Every load of one store's data asks this before it stores an answer:
 *
 *     const answer = await ProductAPI.getFavouriteProduct(config);
 *     if (!isCurrentStore(getState(), config.STOREID)) return null;
 *
 * The user may have gone to another store meanwhile, whose screens must not show this one's data.
 */
export function isCurrentStore(state: RootState, storeId: string): boolean {
  const current = state.store.currentStore?.storeId;
  return current === undefined || current === storeId;
}

/**
 * Takes back the mark that a store's data is loaded, after a load that failed or came too late. A mark
 * that another store has set meanwhile stays.
 */
export function forgetLoadedStore(guard: string, storeId: string): void {
  if (CacheService.getCache(guard) === storeId) CacheService.deleteCache(guard);
}
