import { DateFormat } from '#/constants';
import dayjs from './dayjs';

export function GetCurrentDate(pattern: string = DateFormat.GGGG_MM_DD): string {
  return dayjs().format(pattern);
}

/** Returns the current time in UTC, for requests that also contain a date in UTC. */
export function GetCurrentTime(): string {
  return dayjs.utc().format('HH:mm:ss');
}

/** Returns today's date in UTC, as servers use it. */
export function GetCurrentDateInServerFormat(): string {
  return dayjs.utc().format(DateFormat.GGGG_MM_DD);
}
