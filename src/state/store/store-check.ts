import { isCurrentStore } from '../current-store';
import type { RootState } from '../root-state';

/**
 * Call this before an `await`. The returned function tells whether the response may still be
 * stored: not if the user has switched stores meanwhile.
 */
export function createStoreCheck(getState: () => RootState): () => boolean {
  const storeId = getState().store.currentStore?.storeId;
  return () => !storeId || isCurrentStore(getState(), storeId);
}
