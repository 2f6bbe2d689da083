import { type CountryFlags, useFeatureFlags as readFlags, type SiteId } from '#/constants';

const cache = new Map<SiteId, CountryFlags>();

/** Returns the site's flags. They are cached, because cart pricing reads them for every line. */
export function getCountryFlags(siteId: SiteId): CountryFlags {
  const flags = cache.get(siteId) ?? readFlags(siteId);
  cache.set(siteId, flags);
  return flags;
}
