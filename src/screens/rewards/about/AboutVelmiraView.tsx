import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { ClubLayout } from './ClubLayout';
import { TierLayout } from './TierLayout';

/** Explains the loyalty programme, and how a store earns points. */
export function AboutVelmiraView() {
  const { isNewDesignEnabledMexico, isVelmiraEnabled } = useGBFeatureFlagHook();
  return isNewDesignEnabledMexico && isVelmiraEnabled ? <TierLayout /> : <ClubLayout />;
}
