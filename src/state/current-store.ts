import type { RootState } from './root-state';

/**
 * Whoever changes something for one store asks this after a wait: the user may have gone to another
 * one meanwhile, or signed out. Loads have it from `loadForStore`. The empty text stands for no store,
 * as in the configuration of a call.
 */
export function isCurrentStore(state: RootState, storeId: string): boolean {
  return (state.store.currentStore?.storeId ?? '') === storeId;
}
