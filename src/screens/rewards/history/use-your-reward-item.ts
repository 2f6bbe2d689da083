import { environment } from '#/api/environment';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useToday } from '#/hooks/ui/use-today';
import { useTranslate } from '#/i18n/use-translate';
import { layoutDirection } from '#/platform/layout-direction';
import type { RewardHistoryItem } from '#/types/rewards';
import { type ClaimedReward, describeClaimedReward, isListed } from '../claimed-reward';

/** Converts the store's reward orders for display, with their codes and expiry. */
export function useYourRewardItem() {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { isMexico } = useLocalFeatureFlag();
  const settings = {
    siteId: environment.API_SITE_ID,
    isMexico,
    languageCode: currentLanguageCode,
    isRightToLeft: layoutDirection.isRightToLeft(),
    texts: Translate,
    today: useToday(),
  };
  return {
    updateRewardsHistory: (records: readonly RewardHistoryItem[]): ClaimedReward[] =>
      records
        .filter((record) => isListed(record, settings))
        .map((record) => describeClaimedReward(record, settings)),
  };
}
