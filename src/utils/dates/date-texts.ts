import { DateFormat, LanguageCodes } from '#/constants';
import { getCalendar } from './dayjs';
import { type DateInput, parseDate, parseDay } from './parse-date';

export function GetDate(date: DateInput, pattern: string = DateFormat.DDMMYYYY): string {
  return parseDay(date)?.format(pattern) ?? '';
}

export function GetTime(date: DateInput, pattern = 'HH:mm'): string {
  return parseDate(date)?.format(pattern) ?? '';
}

/** `GetDate` and `GetTime` under the names that iOS screens use. */
export const GetFormatedDate = GetDate;
export const GetFormatedTime = GetTime;

function dayPattern(isYearFirst: boolean): string {
  return isYearFirst ? DateFormat.YYYYMMDD : DateFormat.DDMMYYYY;
}

/** A date as screens show it; right-to-left layouts put the year first. */
export function getFormattedDateString(date: DateInput, isRightToLeft = false): string {
  return GetDate(date, dayPattern(isRightToLeft));
}

/**
 * `getFormattedDateString` for the day that stands in a server's text, whatever the device's time
 * zone.
 */
export function getFormattedDateWithoutTime(
  date: string | null | undefined,
  isRightToLeft = false,
): string {
  const writtenDay = date?.match(/^\d{4}-\d{2}-\d{2}/)?.[0];
  return getFormattedDateString(writtenDay ?? date, isRightToLeft);
}

export function getFormattedDate(date: string | number): string {
  return parseDate(date)?.format('DD/MM/GGGG') ?? '';
}

/** Heading of a day in a list: `todayText` for today, otherwise the date. */
export function getGroupedFormattedDate(
  date: string,
  today: number,
  todayText: string,
  isYearFirst = false,
): string {
  return date === GetDate(today, DateFormat.GGGG_MM_DD)
    ? todayText
    : getFormattedDateString(date, isYearFirst);
}

/**
 * iPhones write every date in the calendar and the digits of its region, whatever they are asked for.
 * The Emirates have those of the app, and name months and days as its other Arabic countries do.
 */
const locales: Partial<Record<string, string>> = {
  [LanguageCodes.en]: 'en-GB',
  [LanguageCodes.ar_EG]: 'ar-AE',
  [LanguageCodes.ar_SA]: 'ar-AE',
};

const getLocale = (languageCode: string) =>
  locales[languageCode] ?? languageCode.replaceAll('_', '-');

/**
 * Calendar and digits of the app's dates. All devices but iPhones have to be asked for them, or
 * Arabic would differ from the dates beside it.
 */
const getSharedForm = () =>
  ({ calendar: getCalendar(), numberingSystem: 'latn' }) satisfies Intl.DateTimeFormatOptions;

/** The month of a day in the user's language. */
export function getMonthName(languageCode: string, day: Date): string {
  const form = { ...getSharedForm(), month: 'long' } as const;
  return new Intl.DateTimeFormat(getLocale(languageCode), form).format(day);
}

/** Weekday and date in the user's language, from a text "YYYY-MM-DD". */
export function dateDayFormatter(
  date: string | null | undefined,
  languageCode: string = LanguageCodes.en,
): string {
  if (typeof date !== 'string' || !date.includes('-')) return '';
  const [year = Number.NaN, month = Number.NaN, day = Number.NaN] = date
    .split('-')
    .map((part) => Number.parseInt(part, 10));
  const localDate = new Date(year, month - 1, day);
  if (Number.isNaN(localDate.getTime())) return '';
  const text = new Intl.DateTimeFormat(getLocale(languageCode), {
    ...getSharedForm(),
    weekday: 'short',
    day: '2-digit',
    month: '2-digit',
    year: 'numeric',
  }).format(localDate);
  return text.replace(' ', '  ');
}
