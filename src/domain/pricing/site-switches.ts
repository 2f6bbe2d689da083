import { useFeatureFlags as readSwitches, type SiteId, type SwitchRecord } from '#/constants';

const known = new Map<SiteId, SwitchRecord>();

/** The site's switches, for code that asks for them on every line of a cart. */
export function getSwitches(siteId: SiteId): SwitchRecord {
  const switches = known.get(siteId) ?? readSwitches(siteId);
  known.set(siteId, switches);
  return switches;
}
