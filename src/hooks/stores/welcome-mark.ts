import { CacheService, CONSTANTS } from '#/api/cache-service';

// A store's discount on its first order is announced when the store is entered. The mark names the
// store, so that the next one needs nobody to take it back.

const mark = CONSTANTS.welcomePointsModalShowed;

export function isWelcomed(storeId: string | undefined): boolean {
  return storeId !== undefined && CacheService.getCache(mark) === storeId;
}

export function markWelcomed(storeId: string | undefined): void {
  CacheService.setCache(mark, storeId);
}
