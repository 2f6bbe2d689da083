import { createSlice } from '@reduxjs/toolkit';

/** Opens or closes every help sheet on the screen. */
export interface HelpBottomSheetState {
  shouldShowHelpBottomSheet: boolean;
}

const initialState: HelpBottomSheetState = { shouldShowHelpBottomSheet: false };

const slice = createSlice({
  name: 'helpBottomSheet',
  initialState,
  reducers: {
    show(state) {
      state.shouldShowHelpBottomSheet = true;
    },
    hide(state) {
      state.shouldShowHelpBottomSheet = false;
    },
  },
});

// Actions, not action creators.
export const showHelpBottomSheetAction = slice.actions.show();
export const hideHelpBottomSheetAction = slice.actions.hide();
export default slice.reducer;
