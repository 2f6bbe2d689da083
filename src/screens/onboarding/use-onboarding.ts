import { useEffect, useEffectEvent } from 'react';
import { setLocalItem } from '#/api/storage';
import { ContentTag, shownOnboardingModal } from '#/constants';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useContent } from '#/hooks/content/use-content';
import { enterApp } from '#/hooks/session/routing';
import { useSessionApi } from '#/hooks/session/session-api';
import { useUser } from '#/hooks/session/use-user';
import { backHandler } from '#/platform/back-handler';
import { useAppSelector } from '#/state/hooks';
import { selectStoreType } from '#/state/selectors';
import { toNumber } from '#/utils/decimals';
import { sortByValue } from '#/utils/sorting';
import { pickSlides } from './pick-slides';

/**
 * Returns a function that tells the server that the user has been welcomed. Callers don't wait for
 * it and ignore errors.
 */
export function useReportWelcomed() {
  const { updateOnBoardingScreenFlag } = useLocalFeatureFlag();
  const { handleUpdateOnBoardingStatus } = useUser();
  return async (): Promise<void> => {
    if (!updateOnBoardingScreenFlag) return;
    await handleUpdateOnBoardingStatus({ showOnBoardingScreen: false, hideLoading: true });
  };
}

/** The slides for new users. The new design has none and goes on to the app at once. */
export function useOnBoarding(isBackBlocked: boolean) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { Config_NewCustomerWelcomeSegmentEnabled: hasSegments } = useFeatureFlagHook();
  const { handleContentData } = useContent();
  const api = useSessionApi();
  const markWelcomed = useReportWelcomed();
  const storeType = useAppSelector(selectStoreType);
  const welcomePoints = useAppSelector((state) => state.user.welcomePointsEarned);
  const isInWelcomeSegment = useAppSelector((state) => state.user.newCustomerWelcomeSegmentFlag);

  const closeModalAndMarkedShown = () => {
    setLocalItem(shownOnboardingModal, true);
    enterApp(api);
  };

  const start = useEffectEvent(() => {
    if (isNewDesignEnabled) closeModalAndMarkedShown();
    else void markWelcomed();
  });
  useEffect(() => start(), []);
  useEffect(() => {
    if (!isNewDesignEnabled) return backHandler.onPress(() => isBackBlocked);
  }, [isNewDesignEnabled, isBackBlocked]);

  const slides = sortByValue(handleContentData(ContentTag.OnBoarding) ?? [], ({ displayOrder }) =>
    toNumber(displayOrder),
  );
  return {
    isNewDesignEnabled,
    welcomePoints,
    slides: pickSlides(slides, { storeType, hasSegments, welcomePoints, isInWelcomeSegment }),
    closeModalAndMarkedShown,
  };
}
