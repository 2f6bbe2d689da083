import type dayjs from './dayjs';

export type Day = ReturnType<typeof dayjs>;

/** The days of a calendar's page: always six weeks, so that the calendar keeps its height. */
export function daysAround(month: Day): Day[] {
  const first = month.startOf('month');
  const start = first.subtract(first.day(), 'day');
  return Array.from({ length: 42 }, (_, index) => start.add(index, 'day'));
}
