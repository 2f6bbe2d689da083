import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The app only uses `jiraApiCalled`. */
export interface ModalState {
  isOpen: boolean;
  message: string;
  type: string;
  /** True when the enrolment status was loaded after the warning was last closed. */
  jiraApiCalled: boolean;
}

const initialState: ModalState = { isOpen: false, message: '', type: '', jiraApiCalled: false };

const slice = createSlice({
  name: 'modal',
  initialState,
  reducers: {
    showModal(state, { payload }: PayloadAction<{ message: string; type: string }>) {
      Object.assign(state, payload, { isOpen: true });
    },
    hideModal(state) {
      state.isOpen = false;
    },
    jiraApiCalled(state) {
      state.jiraApiCalled = true;
    },
    resetJiraApi(state) {
      state.jiraApiCalled = false;
    },
  },
});

export const {
  showModal: showModalAction,
  hideModal: hideModalAction,
  jiraApiCalled: jiraApiCalledAction,
  resetJiraApi: resetJiraApiAction,
} = slice.actions;
export default slice.reducer;
