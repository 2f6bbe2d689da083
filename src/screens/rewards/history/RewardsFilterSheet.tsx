import { ListFilterSheet } from '#/components/filters/ListFilterSheet';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import type { RewardsHistory } from './use-your-rewards-view';

export function RewardsFilterSheet({ history }: { history: RewardsHistory }) {
  const { Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <ListFilterSheet
      filters={history}
      title={Translate.Rewards_Catalogue_FilterBy_button}
      showButtonTitle={
        isNewDesignEnabled ? Translate.Sort_apply : Translate.YourRewardsView_show_results
      }
      clearButtonTitle={Translate.YourRewardsView_clear_filter}
      testID="vw_MultiFilterBottomSheet_reward_history"
    />
  );
}
