import { createAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import type { RootState } from './root-state';

/**
 * The saved state was loaded. `redux-persist` doesn't merge slices that handle this action
 * themselves.
 */
export const rehydrated = createAction<Partial<RootState> | undefined>(REHYDRATE);

/** Completes a saved slice: earlier versions of the app saved fewer fields, and no `storeId`. */
export function rehydrateSlice<State extends { storeId?: string }>(
  empty: State,
  saved: Partial<State>,
  { store }: Partial<RootState>,
): State {
  return { ...empty, ...saved, storeId: saved.storeId ?? store?.currentStoreId };
}
