import { environment } from '#/api/environment';
import { CountryCode } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { fetchTiers } from '#/state/tier/loading';
import type { TierState } from '#/state/tier/reducer';
import { multiply, toNumber } from '#/utils/decimals';

const countryCodes: Readonly<Record<string, string>> = CountryCode;
/** Countries for which the app multiplies the points; elsewhere the server does it. */
const multiplyingCountries: readonly string[] = [CountryCode.Mexico];

function findMultiplier(tiers: TierState['tiers'], slug: string): number {
  const activities = 'activities' in tiers ? tiers.activities : undefined;
  if (!Array.isArray(activities)) return 1;
  const activity = activities.findLast((candidate) => candidate.slug === slug);
  return toNumber(activity?.multiplier ?? 1);
}

/** Returns the store's tier in the loyalty programme, and its effect on points. */
export function useTier() {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { isVelmiraEnabled } = useGBFeatureFlagHook();
  const tiers = useAppSelector((state) => state.tier.tiers);
  const country = countryCodes[environment.COUNTRY_IDENTIFIER] ?? environment.COUNTRY_IDENTIFIER;
  const getMultiplier = (slug: string) => (isVelmiraEnabled ? findMultiplier(tiers, slug) : 1);
  return {
    fetchTierData: () =>
      dispatchApi(fetchTiers, { storeId: selectStoreId(store.getState()) ?? '', country }),
    getMultiplier,
    applyMultiplier: (slug: string, points?: number | string | null) => {
      const number = toNumber(points);
      const isMultiplied = isVelmiraEnabled && multiplyingCountries.includes(country);
      return isMultiplied ? Math.floor(multiply(getMultiplier(slug), number)) : number;
    },
  };
}
