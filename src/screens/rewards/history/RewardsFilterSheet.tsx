import { MultiFilterBottomSheet } from '#/components/filters/MultiFilterBottomSheet';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import type { RewardsHistory } from './use-your-rewards-view';

export function RewardsFilterSheet({ history }: { history: RewardsHistory }) {
  const { CalendarTranslation, Translate } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <MultiFilterBottomSheet
      visible={history.showFilterModal}
      title={Translate.Rewards_Catalogue_FilterBy_button}
      showButtonTitle={
        isNewDesignEnabled ? Translate.Sort_apply : Translate.YourRewardsView_show_results
      }
      clearButtonTitle={Translate.YourRewardsView_clear_filter}
      translate={CalendarTranslation}
      filterArray={history.filterArray}
      updateFilterArray={history.onUpdateFilterArray}
      onToggleExpand={history.onToggleExpand}
      onClearAll={history.onClearAll}
      onShowResult={history.onShowResults}
      onCloseFilterModal={history.onCloseFilterModal}
      isSubmitDisabled={history.disableButtons.showResults}
      isClearDisabled={history.disableButtons.clearAll}
    />
  );
}
