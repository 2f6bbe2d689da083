import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { layoutDirection } from '#/platform/layout-direction';
import { useAppSelector } from '#/state/hooks';

/** Returns the settings that the rows of the points history need. */
export function usePointsRowSettings() {
  const { Translate, translateTo } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { showCancelledOrderText, showNewPointsUI } = useLocalFeatureFlag();
  const stores = useAppSelector((state) => state.store.allStores);
  return {
    pointsLabel: Translate.HomeView_points,
    translate: translateTo,
    stores,
    languageCode: currentLanguageCode,
    showNewPointsUI,
    isNewDesign: isNewDesignEnabled,
    isRightToLeft: layoutDirection.isRightToLeft(),
    showCancelledOrderText,
  };
}
