import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocalisedText } from '../global/types';
import { isStoreKnown, keepForStore } from '../new-store';
import { logoutUserSuccess } from '../user/actions';

/** A task to photograph the shelf or the cooler. */
export interface OcelisTask {
  executionId: string;
  taskTitle?: LocalisedText;
  taskDescription?: LocalisedText;
  taskInstructions?: LocalisedText;
  taskType?: string;
  status?: string;
  /** Least purity in percent, or least number of products. */
  threshold?: string;
  coolerPurity?: number;
  productVariety?: number;
  missingProducts?: string[];
  imageErrorResponses?: { imageId: string; imageQualityIssue?: string }[];
  taskCompleted?: boolean;
  taskLastDatePhotoSubmission?: string;
  /** "lastDay" on the last one. */
  daysLeftSubmitPhotos?: number | string;
}

export interface TaskPhoto {
  imageId?: string;
  imageUrl?: string;
  imageBase64?: string;
  imageCreatedAt?: string;
}

export interface OcelisState {
  storeId?: string;
  isLoadingOcelisTarget: boolean;
  targets: { tasks?: OcelisTask[] };
  /** Of the task that was last asked for. */
  photos?: TaskPhoto[];
}

const initialState: OcelisState = { isLoadingOcelisTarget: true, targets: {} };

const slice = createSlice({
  name: 'ocelis',
  initialState,
  reducers: {
    initStoreExecutionList(state) {
      state.isLoadingOcelisTarget = true;
      state.targets = {};
    },
    fetchedStoreExecutionList(state, { payload }: PayloadAction<OcelisState['targets']>) {
      state.targets = payload;
      state.isLoadingOcelisTarget = false;
    },
    errorStoreExecutionList(state) {
      state.targets = {};
    },
    stopStoreExecutionList(state) {
      state.isLoadingOcelisTarget = false;
    },
    fetchedStorePhotosChallenge(state, { payload }: PayloadAction<TaskPhoto[]>) {
      state.photos = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(logoutUserSuccess, () => initialState)
      .addMatcher(isStoreKnown, (state, action) => keepForStore(state, action, initialState)),
});

export const {
  initStoreExecutionList,
  fetchedStoreExecutionList,
  errorStoreExecutionList,
  stopStoreExecutionList,
  fetchedStorePhotosChallenge,
} = slice.actions;
export default slice.reducer;
