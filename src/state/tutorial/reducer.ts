import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The tutorial that is shown on a screen. */
export interface TutorialState {
  showTutorial: boolean;
  tutorialStep: number;
  screen: string | null;
  /** Key of the current step; undefined after the last one. */
  key: string | null | undefined;
  tutorialSteps: string[];
  /** Not used by the app. */
  isReloading: boolean;
  /** Not used by the app. */
  isLandingOnHomeFromWithinApp: boolean;
}

const initialState: TutorialState = {
  showTutorial: false,
  tutorialStep: 0,
  screen: null,
  key: null,
  tutorialSteps: [],
  isReloading: false,
  isLandingOnHomeFromWithinApp: false,
};

function goTo(state: TutorialState, step: number) {
  state.tutorialStep = step;
  state.key = state.tutorialSteps[step];
}

const slice = createSlice({
  name: 'tutorial',
  initialState,
  reducers: {
    startTutorial(state) {
      state.showTutorial = true;
      state.tutorialStep = 0;
    },
    stopTutorial: () => initialState,
    setTutorialScreen(
      state,
      {
        payload,
      }: PayloadAction<{ screen: string; steps?: string[]; forceInitialization?: boolean }>,
    ) {
      const { screen, steps = [], forceInitialization = false } = payload;
      state.screen = screen;
      if (!forceInitialization) return;
      state.tutorialSteps = steps;
      state.key = steps[0];
      state.showTutorial = true;
    },
    tutorialNextStep: (state) => goTo(state, state.tutorialStep + 1),
    tutorialPreviousStep: (state) => goTo(state, state.tutorialStep - 1),
    reloadTooltips(state) {
      state.isReloading = true;
    },
    setIsLandingOnHomeFromWithinApp(state) {
      state.isLandingOnHomeFromWithinApp = true;
    },
  },
});

export const {
  startTutorial: startTutorialAction,
  stopTutorial: stopTutorialAction,
  setTutorialScreen: setTutorialScreenAction,
  tutorialNextStep: tutorialNextStepAction,
  tutorialPreviousStep: tutorialPreviousStepAction,
  reloadTooltips: reloadTooltipsAction,
  setIsLandingOnHomeFromWithinApp: setIsLandingOnHomeFromWithinAppAction,
} = slice.actions;
export default slice.reducer;
