import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { TierRecord } from '#/api/endpoints/rewards';
import { rehydrated, rehydrateSlice } from '../rehydrated';
import { isStoreChoice, resetOnStoreChange } from '../store-change';

/** The tier that the current store has reached. Saved. */
export interface TierState {
  storeId?: string;
  /** Empty for a store without a tier, and until it is loaded. */
  tiers: TierRecord | [];
  loading: boolean;
  error: string | null;
}

const initialState: TierState = { tiers: [], loading: false, error: null };

const slice = createSlice({
  name: 'tier',
  initialState,
  reducers: {
    fetchTiersStart(state) {
      state.loading = true;
      state.error = null;
    },
    fetchTiersSuccess(state, { payload }: PayloadAction<Pick<TierState, 'tiers'>>) {
      state.tiers = payload.tiers;
      state.loading = false;
    },
    fetchTiersError(state, { payload }: PayloadAction<{ error: string }>) {
      state.error = payload.error;
      state.loading = false;
    },
    /** Not used by the app. */
    clearTiers: ({ storeId }) => ({ ...initialState, storeId }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(rehydrated, (state, { payload }) =>
        payload?.tier
          ? { ...rehydrateSlice(initialState, payload.tier, payload), loading: false }
          : state,
      )
      .addMatcher(isStoreChoice, (state, action) =>
        resetOnStoreChange(state, action, initialState),
      ),
});

export const { fetchTiersStart, fetchTiersSuccess, fetchTiersError, clearTiers } = slice.actions;
export default slice.reducer;
