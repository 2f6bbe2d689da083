import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { onlyCollects } from '#/utils/stores';
import { useCategoryLoad } from './use-category-load';

/** The current store's brands and categories, for the sections that link to the catalogue. */
export function useShopSection() {
  const { Translate } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const { getVersionedValue, isNewDesignEnabled, isNewDesignEnabledMexico } =
    useGBFeatureFlagHook();
  const { isLoading } = useCategoryLoad();
  return {
    Translate,
    getLocaleValue,
    getVersionedValue,
    isNewDesignEnabled,
    isNewDesignEnabledMexico,
    isLoading,
    /** True if the store only collects points and can't order. */
    isCE: useAppSelector((state) => onlyCollects(state.store.storeType)),
  };
}
