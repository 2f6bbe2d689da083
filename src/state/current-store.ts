import { CacheService, CONSTANTS } from '#/api/cache-service';
import type { RootState } from './root-state';

/**
 * Every load of one store's data asks this before it stores an answer:
 *
 *     const answer = await ProductAPI.getFavouriteProduct(config);
 *     if (!isCurrentStore(getState(), config.STOREID)) return null;
 *
 * The user may have gone to another store meanwhile, or signed out, and what is stored now would show
 * there. The empty text stands for no store, as in the configuration of a call.
 */
export function isCurrentStore(state: RootState, storeId: string): boolean {
  return (state.store.currentStore?.storeId ?? '') === storeId;
}

/**
 * Takes back the mark that a store's data is loaded, after a load that failed or came too late. A mark
 * that another store has set meanwhile stays.
 */
export function forgetLoadedStore(guard: string, storeId: string): void {
  if (CacheService.getCache(guard) === storeId) CacheService.deleteCache(guard);
}

/** The state store forgets a store's rewards and targets when it is left: they must load again then. */
export function forgetLoyaltyLoads(): void {
  CacheService.deleteCache(CONSTANTS.rewardActiveStoreId);
  CacheService.deleteCache(CONSTANTS.perfectStoreDataStoreId);
  CacheService.deleteCache(CONSTANTS.combinedTargetData);
}
