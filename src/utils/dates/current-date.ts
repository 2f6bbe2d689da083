import { DateFormat } from '#/constants';
import dayjs from './dayjs';

export function GetCurrentDate(pattern: string = DateFormat.GGGG_MM_DD): string {
  return dayjs().format(pattern);
}

/** Stands beside a date of the servers, so it is in UTC too. */
export function GetCurrentTime(): string {
  return dayjs.utc().format('HH:mm:ss');
}

/** The servers count their days in UTC. */
export function GetCurrentDateInServerFormat(): string {
  return dayjs.utc().format(DateFormat.GGGG_MM_DD);
}
