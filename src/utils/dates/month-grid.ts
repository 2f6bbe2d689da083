import type dayjs from './dayjs';

export type Day = ReturnType<typeof dayjs>;

/**
 * Returns the days of a calendar page. There are always six weeks, so that the calendar's height
 * doesn't change.
 */
export function daysAround(month: Day): Day[] {
  const first = month.startOf('month');
  const start = first.subtract(first.day(), 'day');
  return Array.from({ length: 42 }, (_, index) => start.add(index, 'day'));
}
