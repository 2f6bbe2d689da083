import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OcelisTask, TaskPhoto } from '#/types/activities';
import { forgetWithStore } from '../store-change';

export interface OcelisState {
  storeId?: string;
  isLoadingOcelisTarget: boolean;
  targets: { tasks?: OcelisTask[] };
  /** The task that was last opened, and its photos. */
  executionId?: string;
  photos?: TaskPhoto[];
  /** True while a photo is being uploaded or deleted, or all photos are being submitted. */
  isPhotoChanging: boolean;
}

const initialState: OcelisState = {
  isLoadingOcelisTarget: true,
  targets: {},
  isPhotoChanging: false,
};

const slice = createSlice({
  name: 'ocelis',
  initialState,
  reducers: {
    /** Sets the loading state, unless there are tasks to show meanwhile. */
    initStoreExecutionList(state) {
      state.isLoadingOcelisTarget = state.targets.tasks === undefined;
    },
    fetchedStoreExecutionList(state, { payload }: PayloadAction<OcelisState['targets']>) {
      state.targets = payload;
      state.isLoadingOcelisTarget = false;
    },
    errorStoreExecutionList(state) {
      state.isLoadingOcelisTarget = false;
    },
    /** Removes the photos of the previous task when another one is opened. */
    taskOpened(state, { payload }: PayloadAction<string>) {
      if (state.executionId === payload) return;
      state.executionId = payload;
      state.photos = undefined;
    },
    photoChangeStarted(state) {
      state.isPhotoChanging = true;
    },
    photoChangeEnded(state) {
      state.isPhotoChanging = false;
    },
    fetchedStorePhotosChallenge(state, { payload }: PayloadAction<TaskPhoto[]>) {
      state.photos = payload;
    },
  },
  extraReducers: forgetWithStore(initialState),
});

export const {
  initStoreExecutionList,
  fetchedStoreExecutionList,
  errorStoreExecutionList,
  taskOpened,
  photoChangeStarted,
  photoChangeEnded,
  fetchedStorePhotosChallenge,
} = slice.actions;
export default slice.reducer;
