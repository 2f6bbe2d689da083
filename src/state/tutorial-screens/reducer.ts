import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { rehydrated } from '../rehydrated';

/** The screens whose tutorial the user has seen. Saved. */
export interface TutorialScreensState {
  screens: string[];
}

const initialState: TutorialScreensState = { screens: [] };

const slice = createSlice({
  name: 'tutorialScreens',
  initialState,
  reducers: {
    addTutorialScreen({ screens }, { payload }: PayloadAction<string>) {
      if (!screens.includes(payload)) screens.push(payload);
    },
    resetTutorialScreens: () => initialState,
  },
  extraReducers: (builder) =>
    builder.addCase(rehydrated, (_state, { payload }) => ({
      ...initialState,
      ...payload?.tutorialScreens,
    })),
});

export const {
  addTutorialScreen: addTutorialScreenAction,
  resetTutorialScreens: resetTutorialScreenAction,
} = slice.actions;
export default slice.reducer;
