type Version = string | number;

/**
 * Returns true if the latest version is higher. Only as many parts are compared as the latest
 * version has.
 */
export function hasNewVersion(
  currentVersion: string | null | undefined,
  latestVersion: string | null | undefined,
  allowEqual = false,
): boolean {
  if (!currentVersion || !latestVersion) return false;
  if (allowEqual && currentVersion === latestVersion) return true;
  const current = currentVersion.split('.');
  for (const [index, part] of latestVersion.split('.').entries()) {
    const difference =
      (Number.parseInt(part, 10) || 0) - (Number.parseInt(current[index] ?? '', 10) || 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

/**
 * Returns true if data must be loaded again because the announced version differs from the one that
 * was saved with it.
 */
export function hasDataStale(
  request: { versionToStale?: Version | null } | null | undefined,
  storedVersion: Version | null | undefined,
): boolean {
  return (
    storedVersion === undefined ||
    storedVersion === null ||
    request?.versionToStale !== storedVersion
  );
}

/** Returns true if data is older than the allowed number of minutes, or if no number is set. */
export function hasDataStaleWithMinutes(
  request: { numMinutesToStale?: number | string | null } | null | undefined,
  lastLoadedAt: number | null | undefined,
): boolean {
  const allowedAge = Number(request?.numMinutesToStale ?? Number.NaN) * 60_000;
  return !lastLoadedAt || !(Date.now() - lastLoadedAt <= allowedAge);
}
