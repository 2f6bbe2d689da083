import { createAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import type { RootState } from './root-state';

/** The saved state is back. Slices that answer it themselves are left alone by the store's merging. */
export const rehydrated = createAction<Partial<RootState> | undefined>(REHYDRATE);

/** A saved slice. Earlier versions of the app have saved fewer fields, and no store. */
export function rehydrateSlice<State extends { storeId?: string }>(
  empty: State,
  saved: Partial<State>,
  { store }: Partial<RootState>,
): State {
  return { ...empty, ...saved, storeId: saved.storeId ?? store?.currentStoreId };
}
