import dayjs, { type PluginFunc } from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import buddhistEra from 'dayjs/plugin/buddhistEra';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import duration from 'dayjs/plugin/duration';
import isSameOrAfter from 'dayjs/plugin/isSameOrAfter';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { DefaultLanguage } from '#/constants';

/** Whether years are shown in the Buddhist era. One switch for the whole app. */
let isLunar = false;

/** The library itself formats and reads back dates; those texts keep the Gregorian year. */
let isLibraryFormatting = false;

export function setupDayJS({
  currentLanguageCode,
  isLunarCalendar,
}: {
  currentLanguageCode?: string;
  isLunarCalendar?: boolean;
}): void {
  isLunar = currentLanguageCode !== DefaultLanguage.English && isLunarCalendar === true;
}

/** The calendar in use, as the device knows it. */
export const getCalendar = () => (isLunar ? 'buddhist' : 'gregory');

/**
 * "G" asks for the Gregorian year whatever the calendar, as everything that is sent or stored
 * must; "Y" gives the year of the calendar in use.
 */
export function parseDateFormat(pattern: string): string;
export function parseDateFormat(pattern?: string): string | undefined;
export function parseDateFormat(pattern?: string): string | undefined {
  if (pattern && /g/i.test(pattern)) return pattern.replace(/g/gi, 'Y');
  return isLunar ? pattern?.replace(/y/gi, 'B') : pattern;
}

const calendarFormat: PluginFunc = (_option, Dayjs) => {
  const { format, startOf } = Dayjs.prototype;
  Dayjs.prototype.format = function formatInCalendar(pattern) {
    return format.call(this, isLibraryFormatting ? pattern : parseDateFormat(pattern));
  };
  // In a time zone the library finds the start of a day through a formatted text.
  Dayjs.prototype.startOf = function startOfUnit(...units) {
    // Each comparison asks for this, mostly without a unit.
    if (!units[0]) return this.clone();
    isLibraryFormatting = true;
    try {
      return startOf.apply(this, units);
    } finally {
      isLibraryFormatting = false;
    }
  };
};

dayjs.extend(buddhistEra);
dayjs.extend(customParseFormat);
dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(localizedFormat);
dayjs.extend(advancedFormat);
dayjs.extend(duration);
dayjs.extend(isSameOrAfter);
dayjs.extend(calendarFormat);

export default dayjs;
