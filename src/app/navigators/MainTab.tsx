import { late } from '#/components/pages/late';
import { SecondStep } from '#/components/pages/SecondStep';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { AnimatedBottomTabNavigator } from './BottomTabs';

/** What the store's screens need is loaded once the first of them is there. */
const BackgroundLoads = late(async () => (await import('../BackgroundLoads')).BackgroundLoads);

const JiraValidationPopup = late(
  async () => (await import('#/screens/stores/JiraValidationPopup')).JiraValidationPopup,
);

export function MainTab() {
  const { isShowJiraValidationWarning } = useLocalFeatureFlag();
  return (
    <>
      <AnimatedBottomTabNavigator />
      <SecondStep>
        <BackgroundLoads />
      </SecondStep>
      {isShowJiraValidationWarning && (
        <SecondStep>
          <JiraValidationPopup />
        </SecondStep>
      )}
    </>
  );
}
