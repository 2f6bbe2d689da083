import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isStoreChoice, keepForStore } from '../product/new-store';
import { restored, restoreSlice } from '../product/restored';
import { logoutUserSuccess } from '../user/actions';

/** A step of the loyalty programme as the server describes it. */
export interface TierRecord {
  /** Hexadecimal, with or without "#". */
  color?: string;
  languages?: Record<
    string,
    {
      tierName?: string;
      tierDescription?: string;
      /** A Base64 picture. */
      banner?: { imageObject?: { data?: string } };
    }
  >;
  /** What each kind of activity multiplies its points by. */
  activities?: { slug: string; multiplier?: number | string | null }[];
}

/** The step that the current store has reached. Saved. */
export interface TierState {
  storeId?: string;
  /** An empty list as long as nothing was loaded. */
  tiers: TierRecord | readonly [];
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
    fetchTiersSuccess(state, { payload }: PayloadAction<{ tiers: TierRecord }>) {
      state.tiers = payload.tiers;
      state.loading = false;
    },
    fetchTiersError(state, { payload }: PayloadAction<{ error: string }>) {
      state.error = payload.error;
      state.loading = false;
    },
    clearTiers: ({ storeId }) => ({ ...initialState, storeId }),
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutUserSuccess, ({ storeId }) => ({ ...initialState, storeId }))
      .addCase(restored, (state, { payload }) =>
        payload?.tier
          ? { ...restoreSlice(initialState, payload.tier, payload), loading: false }
          : state,
      )
      .addMatcher(isStoreChoice, (state, action) => keepForStore(state, action, initialState)),
});

export const { fetchTiersStart, fetchTiersSuccess, fetchTiersError, clearTiers } = slice.actions;
export default slice.reducer;
