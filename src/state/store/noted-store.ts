import { isCurrentStore } from '../current-store';
import type { RootState } from '../root-state';

/**
 * Notes the current store before a wait. The function that it gives tells whether what was asked for
 * may still be stored: not when the user works in another store by then.
 */
export function noteCurrentStore(getState: () => RootState): () => boolean {
  const storeId = getState().store.currentStore?.storeId;
  return () => !storeId || isCurrentStore(getState(), storeId);
}
