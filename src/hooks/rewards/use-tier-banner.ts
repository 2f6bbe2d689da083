import { useEffect, useEffectEvent, useState } from 'react';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useLanguage } from '#/hooks/language/use-language';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoaded } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';
import { ensureHashPrefix, generateTierColors } from '#/utils/tier-colors';
import { getLanguageWithFallback } from '#/utils/tier-languages';
import { useTier } from './use-tier';

/** The step of the loyalty programme that the store has reached, in its colours and words. */
export function useTierBanner() {
  const { getState } = useAppStore();
  const { fetchTierData } = useTier();
  const { isVelmiraEnabled } = useGBFeatureFlagHook();
  const { isMexicoVelmira } = useLocalFeatureFlag();
  const { currentLanguageCode } = useLanguage();
  const storeId = useAppSelector(selectStoreId);
  const held = useAppSelector((state) => state.tier.tiers);
  const [isBannerVisible, setIsBannerVisible] = useState(true);

  const load = useEffectEvent(() => {
    if (storeId && isVelmiraEnabled && !isLoaded(getState(), 'tier')) void fetchTierData();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these can make the step wanted
  useEffect(() => load(), [storeId, isVelmiraEnabled]);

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
