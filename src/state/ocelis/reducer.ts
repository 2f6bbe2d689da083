import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocalisedText } from '../global/types';
import { forgetWithStore } from '../store-change';

/** A task to photograph the shelf or the cooler. */
export interface OcelisTask {
  executionId: string;
  taskTitle?: LocalisedText;
  taskDescription?: LocalisedText;
  taskInstructions?: LocalisedText;
  taskThresholdDescription?: LocalisedText;
  /** Address of an example. */
  taskInstructionsImage?: string;
  rewardPoints?: number | string;
  taskType?: string;
  status?: string;
  /** Least purity in percent, or least number of products. */
  threshold?: string;
  /** Null in a task that is judged by its `productVariety`, as that is in one judged by its purity. */
  coolerPurity?: number | null;
  productVariety?: number | null;
  missingProducts?: string[];
  imageErrorResponses?: { imageId: string; imageQualityIssue?: string }[];
  taskCompleted?: boolean;
  taskLastDatePhotoSubmission?: string;
  /** "lastDay" on the last one. */
  daysLeftSubmitPhotos?: number | string | null;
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
  /** The task that was last opened, and its photos. */
  executionId?: string;
  photos?: TaskPhoto[];
  /** A photo is being sent or deleted, or all of them are being handed in. */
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
    /** Marks the list as loading. Tasks that are held stay in view meanwhile. */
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
    /** Empties the photos when another task is opened: none may stand in another task. */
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
