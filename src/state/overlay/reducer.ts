import { createReducer } from '@reduxjs/toolkit';
import { hideOverlay, showOverlay, withdrawOverlay } from './actions';

/** The error message above all screens. Not saved. */
export interface OverlayState {
  showOverlay: boolean;
  /** A text key. It stays after `hideOverlay`, as the toast does. */
  errorMsg: string;
}

const initialState: OverlayState = { showOverlay: false, errorMsg: '' };

export default createReducer(initialState, (builder) => {
  builder
    .addCase(showOverlay, (_state, { payload }) => ({ showOverlay: true, errorMsg: payload }))
    .addCase(hideOverlay, (state) => {
      state.showOverlay = false;
    })
    .addCase(withdrawOverlay, () => initialState);
});
