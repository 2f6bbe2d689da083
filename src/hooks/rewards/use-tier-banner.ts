import { useState } from 'react';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useLoadOnVisit } from '#/hooks/stores/use-load-on-visit';
import { useAppSelector } from '#/state/hooks';
import { getLanguageWithFallback } from '#/utils/languages';
import { ensureHashPrefix, generateTierColors } from '#/utils/tier-colors';
import { useTier } from './use-tier';

/** Returns the store's tier in the loyalty programme, with its colours and texts. */
export function useTierBanner() {
  const { fetchTierData } = useTier();
  const { isVelmiraEnabled } = useGBFeatureFlagHook();
  const { isMexicoVelmira } = useLocalFeatureFlag();
  const { currentLanguageCode } = useLanguage();
  const tierState = useAppSelector((state) => state.tier.tiers);
  const [isBannerVisible, setIsBannerVisible] = useState(true);

  useLoadOnVisit('tier', fetchTierData, isVelmiraEnabled);

  // For a store without a tier the state contains an empty array.
  const tier = 'languages' in tierState ? tierState : undefined;
  const backgroundColor = ensureHashPrefix(tier?.color);
  return {
    tier,
    isMexicoVelmira,
    isVelmiraEnabled,
    currentLanguageCode,
    isBannerVisible,
    setIsBannerVisible,
    backgroundColor,
    tierColors: generateTierColors(backgroundColor),
    tierLanguageData: getLanguageWithFallback(tier?.languages, currentLanguageCode),
  };
}
