import { createSlice } from '@reduxjs/toolkit';

/** Asks every help sheet on the screen to open, or to close. */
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

// Dispatched as they are.
export const showHelpBottomSheetAction = slice.actions.show();
export const hideHelpBottomSheetAction = slice.actions.hide();
export default slice.reducer;
