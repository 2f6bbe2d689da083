import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { ClubLayout } from './ClubLayout';
import { TierLayout } from './TierLayout';

/** What the loyalty programme is, and how a store earns its points. */
export function AboutVelmiraView() {
  const { isNewDesignEnabledMexico, isVelmiraEnabled } = useGBFeatureFlagHook();
  return isNewDesignEnabledMexico && isVelmiraEnabled ? <TierLayout /> : <ClubLayout />;
}
