import { CacheService, CONSTANTS } from '#/api/cache-service';

// The discount on a store's first order is announced when the user enters the store. The mark
// contains the store's id, so it doesn't have to be reset for the next store.

const mark = CONSTANTS.welcomePointsModalShowed;

export function isWelcomed(storeId: string | undefined): boolean {
  return storeId !== undefined && CacheService.getCache(mark) === storeId;
}

export function markWelcomed(storeId: string | undefined): void {
  CacheService.setCache(mark, storeId);
}
