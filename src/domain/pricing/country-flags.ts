import { type CountryFlags, useFeatureFlags as readSwitches, type SiteId } from '#/constants';

const known = new Map<SiteId, CountryFlags>();

/** The site's switches, for code that asks for them on every line of a cart. */
export function getCountryFlags(siteId: SiteId): CountryFlags {
  const switches = known.get(siteId) ?? readSwitches(siteId);
  known.set(siteId, switches);
  return switches;
}
