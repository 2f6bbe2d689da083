import { parseDate } from '#/utils/dates/parse-date';

const hour = 3_600_000;

/** True when more than `hours` whole hours have passed; false for an invalid time. */
export function isOlderThan(time: string | null, hours: number): boolean {
  const savedAt = parseDate(time)?.valueOf();
  return savedAt !== undefined && Math.trunc((Date.now() - savedAt) / hour) > hours;
}
