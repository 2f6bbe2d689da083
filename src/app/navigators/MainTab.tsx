import { lazy, Suspense, useDeferredValue } from 'react';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { AnimatedBottomTabNavigator } from './BottomTabs';

/** What the store's screens need is loaded once the first of them is there. */
const BackgroundLoads = lazy(async () => ({
  default: (await import('../BackgroundLoads')).BackgroundLoads,
}));

const JiraValidationPopup = lazy(async () => ({
  default: (await import('#/screens/stores/JiraValidationPopup')).JiraValidationPopup,
}));

export function MainTab() {
  const { isShowJiraValidationWarning } = useLocalFeatureFlag();
  const areTabsDrawn = useDeferredValue(true, false);
  return (
    <>
      <AnimatedBottomTabNavigator />
      {areTabsDrawn && (
        <Suspense>
          <BackgroundLoads />
        </Suspense>
      )}
      {isShowJiraValidationWarning && (
        <Suspense>
          <JiraValidationPopup />
        </Suspense>
      )}
    </>
  );
}
