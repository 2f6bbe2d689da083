import { DateFormat } from '#/constants';
import dayjs from './dayjs';

export function GetCurrentDate(pattern: string = DateFormat.GGGG_MM_DD): string {
  return dayjs().format(pattern);
}

/** The current time in UTC, as it stands beside a date of the servers. */
export function GetCurrentTime(): string {
  return dayjs.utc().format('HH:mm:ss');
}

/** Today's date in UTC, in which the servers count their days. */
export function GetCurrentDateInServerFormat(): string {
  return dayjs.utc().format(DateFormat.GGGG_MM_DD);
}
