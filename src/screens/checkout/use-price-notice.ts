import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';

/** Whether the total has an asterisk, and a line below says what that means. */
export function usePriceNotice(): boolean {
  const { enableCheckoutPriceNotice } = useGBFeatureFlagHook();
  const { priceAsteriskSuffixTag } = useLocalFeatureFlag();
  return enableCheckoutPriceNotice || priceAsteriskSuffixTag;
}
