type Version = string | number;

/** Whether the latest dotted version is higher. Only as many parts count as the latest one has. */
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

/** Whether data must be loaded again: the announced version is not the one that was stored with it. */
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

/** Whether data is older than the allowed minutes. Without an allowed age it is always too old. */
export function hasDataStaleWithMinutes(
  request: { numMinutesToStale?: number | string | null } | null | undefined,
  lastLoadedAt: number | null | undefined,
): boolean {
  const allowedAge = Number(request?.numMinutesToStale ?? Number.NaN) * 60_000;
  return !lastLoadedAt || !(Date.now() - lastLoadedAt <= allowedAge);
}
