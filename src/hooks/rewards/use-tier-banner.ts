import { useState } from 'react';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useLoadOnVisit } from '#/hooks/stores/use-load-on-visit';
import { useAppSelector } from '#/state/hooks';
import { ensureHashPrefix, generateTierColors } from '#/utils/tier-colors';
import { getLanguageWithFallback } from '#/utils/tier-languages';
import { useTier } from './use-tier';

/** The tier of the loyalty programme that the store has reached, in its colours and words. */
export function useTierBanner() {
  const { fetchTierData } = useTier();
  const { isVelmiraEnabled } = useGBFeatureFlagHook();
  const { isMexicoVelmira } = useLocalFeatureFlag();
  const { currentLanguageCode } = useLanguage();
  const held = useAppSelector((state) => state.tier.tiers);
  const [isBannerVisible, setIsBannerVisible] = useState(true);

  useLoadOnVisit('tier', fetchTierData, isVelmiraEnabled);

  // A store without a step has an empty list.
  const tier = 'languages' in held ? held : undefined;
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
