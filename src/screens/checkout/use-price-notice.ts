import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';

/** Returns true if the total has an asterisk, which is explained in a line below. */
export function usePriceNotice(): boolean {
  const { enableCheckoutPriceNotice } = useGBFeatureFlagHook();
  const { priceAsteriskSuffixTag } = useLocalFeatureFlag();
  return enableCheckoutPriceNotice || priceAsteriskSuffixTag;
}
