import { keysForFeatureRemoval, removeFeatureFromCountry } from '#/constants';
import { useEnv } from '#/hooks/api/use-env';

/** Returns true if lists must say whether their prices include taxes. */
export function useTaxNote(): boolean {
  const { API_SITE_ID } = useEnv();
  return !removeFeatureFromCountry(keysForFeatureRemoval.ShowAllpriceswithVATLabel, API_SITE_ID);
}
