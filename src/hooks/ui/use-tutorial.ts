import { growthBookFeatureFlags } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import {
  reloadTooltipsAction,
  setIsLandingOnHomeFromWithinAppAction,
  startTutorialAction,
  stopTutorialAction,
  tutorialNextStepAction,
  tutorialPreviousStepAction,
} from '#/state/tutorial/reducer';
import {
  addTutorialScreenAction,
  resetTutorialScreenAction,
} from '#/state/tutorial-screens/reducer';

/** Returns the tutorial of the current screen, and the functions that move through its steps. */
export function useTutorial() {
  const dispatch = useAppDispatch();
  const tutorial = useAppSelector((state) => state.tutorial);
  const { isOn } = useGBFeatureFlagHook();
  return {
    tutorialStep: tutorial.tutorialStep,
    tutorialKey: tutorial.key,
    showTutorial: tutorial.showTutorial,
    tutorialSteps: tutorial.tutorialSteps,
    tutorialScreen: tutorial.screen,
    showTooltipsFromGrowthBook: isOn(growthBookFeatureFlags.SHOW_TOOLTIPS),
    startTutorial: () => dispatch(startTutorialAction()),
    stopTutorial: () => dispatch(stopTutorialAction()),
    tutorialNextStep: () => dispatch(tutorialNextStepAction()),
    tutorialPreviousStep: () => dispatch(tutorialPreviousStepAction()),
    /** Has no effect yet, like the next one. */
    reloadTooltips: () => dispatch(reloadTooltipsAction()),
    setIsLandingOnHomeFromWithinApp: () => dispatch(setIsLandingOnHomeFromWithinAppAction()),
    addTutorialScreen: (screen: string) => dispatch(addTutorialScreenAction(screen)),
    resetTutorialScreen: () => dispatch(resetTutorialScreenAction()),
  };
}
