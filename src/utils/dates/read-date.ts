import type { Dayjs } from 'dayjs';
import dayjs from './dayjs';

export type DateInput = string | number | Date | Dayjs | null | undefined;

/** The moment, or null for what is missing or no date. (The library takes a missing date for now.) */
export function readDate(value: DateInput): Dayjs | null {
  if (value === undefined || value === null || value === '') return null;
  const date = dayjs(value);
  return date.isValid() ? date : null;
}

const utcMidnight = /^(\d{4}-\d{2}-\d{2})T00:00(:00(\.0+)?)?(Z|\+00:?00)$/;

/**
 * As `readDate`, for values that mean a day. Servers send a day as midnight in UTC, which west of
 * Greenwich is still the day before.
 */
export function readDay(value: DateInput): Dayjs | null {
  const day = typeof value === 'string' ? utcMidnight.exec(value)?.[1] : undefined;
  return readDate(day ?? value);
}
