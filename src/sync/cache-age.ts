import { parseDate } from '#/utils/dates/parse-date';

const hour = 3_600_000;

/** Whether more than so many whole hours have passed. Never for what is no time. */
export function isOlderThan(time: string | null, hours: number): boolean {
  const savedAt = parseDate(time)?.valueOf();
  return savedAt !== undefined && Math.trunc((Date.now() - savedAt) / hour) > hours;
}
