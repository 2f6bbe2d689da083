import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useAppSelector } from '#/state/hooks';
import { DefaultOnBoardingView } from './DefaultOnBoardingView';
import { WelcomePoints } from './WelcomePoints';

/** Shown to new users before they enter the app. */
export function OnBoardingView() {
  const { redirectedFrom, isDisableBackButton = false } = useScreenParams<'OnBoarding'>();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isRussia } = useLocalFeatureFlag();
  const isInWelcomeSegment = useAppSelector((state) => state.user.newCustomerWelcomeSegmentFlag);
  // Everywhere but in Russia only a registration leads to the points.
  const isNewcomer = isRussia || redirectedFrom === views.registration;
  if (isNewDesignEnabled && isNewcomer && isInWelcomeSegment) return <WelcomePoints />;
  return <DefaultOnBoardingView isBackBlocked={isDisableBackButton} />;
}
