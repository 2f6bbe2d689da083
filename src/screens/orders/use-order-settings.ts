import { environment } from '#/api/environment';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { getFormattedDateString } from '#/utils/dates/date-texts';
import { GetStatusTranslate } from '#/utils/orders/status-texts';
import { isRightToLeft } from '#/utils/sites';

/**
 * The settings that all components of the order history use. A screen creates them once for all of
 * its rows.
 */
export function useOrderSettings() {
  const { pluralize, pluralizePoints, Translate, translateTo } = useTranslate();
  const { currentLanguageCode, getLocaleValue } = useLanguage();
  const remote = useFeatureFlagHook();
  const { isNewDesignEnabled, isNewDesignEnabledMexico } = useGBFeatureFlagHook();
  return {
    API_SITE_ID: environment.API_SITE_ID,
    Translate,
    translateTo,
    pluralize,
    pluralizePoints,
    currentLanguageCode,
    getLocaleValue,
    ...useCurrencyFormatter(),
    flags: useLocalFeatureFlag(),
    isNewDesignEnabled,
    isNewDesignEnabledMexico,
    OrderHistory_YourOrders_Tabs: remote.OrderHistory_YourOrders_Tabs,
    OrderHistory_Filter_ReturnOrders: remote.OrderHistory_Filter_ReturnOrders,
    OrderHistory_EnableNetPrice: remote.OrderHistory_EnableNetPrice,
    OrderHistory_CancelCalloutBanner: remote.OrderHistory_CancelCalloutBanner,
    formatDate: (date?: string) => getFormattedDateString(date, isRightToLeft(currentLanguageCode)),
    /** Text of a status; empty where there is none, so that no dot is left behind. */
    getStatusTranslate: (status?: string, isReturnOrder?: boolean) =>
      GetStatusTranslate(status, Translate, isReturnOrder) ?? '',
  };
}

export type OrderSettings = ReturnType<typeof useOrderSettings>;
