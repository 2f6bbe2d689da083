import { DateFormat } from '#/constants';
import dayjs from './dayjs';

export function GetCurrentDate(pattern: string = DateFormat.GGGG_MM_DD): string {
  return dayjs().format(pattern);
}

export function GetCurrentTime(): string {
  return dayjs().format('HH:mm:ss');
}

/** The servers count their days in UTC. */
export function GetCurrentDateInServerFormat(): string {
  return dayjs.utc().format(DateFormat.GGGG_MM_DD);
}
