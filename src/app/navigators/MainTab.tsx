import { DeferredContent } from '#/components/layout/DeferredContent';
import { lazyComponent } from '#/components/layout/lazy-component';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { AnimatedBottomTabNavigator } from './BottomTabs';

/** What the store's screens need is loaded once the first of them is there. */
const BackgroundLoads = lazyComponent(
  async () => (await import('../BackgroundLoads')).BackgroundLoads,
);

const JiraValidationPopup = lazyComponent(
  async () => (await import('#/screens/stores/JiraValidationPopup')).JiraValidationPopup,
);

export function MainTab() {
  const { isShowJiraValidationWarning } = useLocalFeatureFlag();
  return (
    <>
      <AnimatedBottomTabNavigator />
      <DeferredContent>
        <BackgroundLoads />
      </DeferredContent>
      {isShowJiraValidationWarning && (
        <DeferredContent>
          <JiraValidationPopup />
        </DeferredContent>
      )}
    </>
  );
}
