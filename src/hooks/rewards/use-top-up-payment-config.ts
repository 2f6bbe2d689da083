import { environment } from '#/api/environment';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { getTopUpPaymentConfig } from '#/state/reward/top-up';
import { selectConfiguration } from '#/state/selectors';
import type { TopUpPaymentConfig } from '#/types/rewards';

/** Returns whether missing points can be paid in cash, and the settings to format the amounts. */
export function useTopUpPaymentConfig(): TopUpPaymentConfig {
  const { RewardsViewTranslation } = useTranslate();
  const configuration = useAppSelector(selectConfiguration);
  const pointsPerCurrencyUnit = useAppSelector((state) => state.reward.pointsPerCurrencyUnit);
  return getTopUpPaymentConfig(
    { configuration, pointsPerCurrencyUnit },
    environment.API_SITE_ID,
    RewardsViewTranslation.Order_Content_Pts,
  );
}
