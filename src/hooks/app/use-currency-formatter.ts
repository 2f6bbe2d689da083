import { environment } from '#/api/environment';
import { CountrySiteId } from '#/constants';
import {
  FormatPoints,
  NumberToCurrency,
  NumberToCurrencyForRewards,
} from '#/domain/pricing/currency';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';

type Amount = string | number | null | undefined;

/** Romania writes its currency in small letters. */
const finish = (text: string) =>
  Number(environment.API_SITE_ID) === CountrySiteId.Romania ? text.toLowerCase() : text;

const isAmount = (value: Amount): value is string | number =>
  value === 0 || (Boolean(value) && Number.isFinite(Number(value)));

/**
 * Formats amounts and points for the site. A missing or unreadable amount is empty. `convertToCases` is for the
 * amounts of targets, which some countries count in cases.
 */
export function useCurrencyFormatter() {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { isTargetWithCases } = useLocalFeatureFlag();
  const {
    Config_CurrencyType: currencyType = '',
    Config_CurrencyCode: currencyCode = '',
    Config_CurrencyOnLeading: leading,
  } = useFeatureFlagHook();

  const currencyFormat = (
    value: Amount,
    withZeroDecimal = false,
    convertToCases = false,
  ): string =>
    isAmount(value)
      ? finish(
          NumberToCurrency(value, {
            currencyType,
            currencyCode,
            leading,
            withZeroDecimal,
            isNewDesignEnabled,
            currentLanguageCode,
            isTargetWithCases,
            Translate,
            convertToCases,
          }),
        )
      : '';

  const currencyFormatForRewards = (value: Amount, convertToCases = false): string =>
    isAmount(value)
      ? finish(
          NumberToCurrencyForRewards(
            value,
            currencyType,
            currencyCode,
            currentLanguageCode,
            isTargetWithCases,
            Translate,
            convertToCases,
          ),
        )
      : '';

  const pointFormat = (points: Amount): string =>
    FormatPoints(Math.floor(Number(points)) || 0, currencyType);

  return { currencyFormat, pointFormat, currencyFormatForRewards };
}
