import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isStoreChoice, keepForStore } from '../product/new-store';
import { logoutUserSuccess } from '../user/actions';

/** A sales target as the server sends it. */
export interface ServerTarget {
  salesTargetId?: string | number;
  optedIn?: boolean;
  [field: string]: unknown;
}

export type JoinResult = Pick<ServerTarget, 'salesTargetId' | 'optedIn'>;

export interface TargetState {
  storeId?: string;
  /** Null until they were loaded for the first time. */
  targets: ServerTarget[] | null;
}

const initialState: TargetState = { targets: null };

const slice = createSlice({
  name: 'target',
  initialState,
  reducers: {
    targetsSuccess(state, { payload }: PayloadAction<ServerTarget[]>) {
      state.targets = payload;
    },
    targetsError(state) {
      state.targets = [];
    },
    joinCampaignSuccess({ targets }, { payload }: PayloadAction<JoinResult>) {
      for (const target of targets ?? []) {
        if (target.salesTargetId === payload.salesTargetId) target.optedIn = payload.optedIn;
      }
    },
    joinCampaignError(state) {
      state.targets = [];
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutUserSuccess, () => initialState)
      .addMatcher(isStoreChoice, (state, action) => keepForStore(state, action, initialState)),
});

export const { targetsSuccess, targetsError, joinCampaignSuccess, joinCampaignError } =
  slice.actions;
export default slice.reducer;
