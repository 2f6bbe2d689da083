import type { RootState } from './root-state';

/**
 * Call this after an `await`, before changing something for one store: the user may have switched
 * stores or signed out meanwhile. `loadForStore` does it for its loads. An empty id means no store,
 * as in `ApiConfig`.
 */
export function isCurrentStore(state: RootState, storeId: string): boolean {
  return (state.store.currentStore?.storeId ?? '') === storeId;
}
