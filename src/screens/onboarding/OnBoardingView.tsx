import { useRoute } from '@react-navigation/native';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { views } from '#/hooks/navigation/routes';
import { useAppSelector } from '#/state/hooks';
import { DefaultOnBoardingView } from './DefaultOnBoardingView';
import { WelcomePoints } from './WelcomePoints';

interface OnBoardingParams {
  redirectedFrom?: string;
  isDisableBackButton?: boolean;
}

/** What new users see before the app. */
export function OnBoardingView() {
  const { redirectedFrom, isDisableBackButton = false }: OnBoardingParams = useRoute().params ?? {};
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isRussia } = useLocalFeatureFlag();
  const isInWelcomeSegment = useAppSelector((state) => state.user.newCustomerWelcomeSegmentFlag);
  const isNewcomer = isRussia || redirectedFrom === views.registration;
  if (isNewDesignEnabled && isNewcomer && isInWelcomeSegment) return <WelcomePoints />;
  return <DefaultOnBoardingView isBackBlocked={isDisableBackButton} />;
}
