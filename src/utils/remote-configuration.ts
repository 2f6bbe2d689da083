import type { RemoteConfigEntry } from '#/types/content';

/** The identifier of a remote configuration entry: "Spain_Config_Product_Version". */
export function getUid(countryIdentifier: string, entryName: string): string {
  return `${countryIdentifier}_${entryName}`;
}

interface ConfigurationQuery {
  /** The Redux state, or a newly loaded list in the same structure. */
  state: { global?: { featureFlags?: readonly RemoteConfigEntry[] } } | null | undefined;
  featureFlag: string;
  defaultValue?: unknown;
  countryIdentifier: string;
}

const isEmpty = (value: unknown) =>
  value === undefined || value === null || (typeof value === 'string' && value.trim() === '');

/**
 * Returns the value of an entry as the server sent it, so "false" is a string here. An empty value
 * counts as missing. To read the configuration, use `readConfiguration`.
 */
export function queryFeatureFlag({
  state,
  featureFlag,
  defaultValue = false,
  countryIdentifier,
}: ConfigurationQuery): unknown {
  if (!featureFlag) return defaultValue;
  const wanted = getUid(countryIdentifier, featureFlag).toLowerCase();
  const entry = state?.global?.featureFlags?.find(({ uid }) => {
    const text = typeof uid === 'string' ? uid.trim() : '';
    // The lengths rule out most entries without a copy of their text.
    return text.length === wanted.length && text.toLowerCase() === wanted;
  });
  return isEmpty(entry?.enable) ? defaultValue : entry?.enable;
}
