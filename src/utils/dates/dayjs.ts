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

/** True while years are shown in the Buddhist era, in the whole app. */
let isLunar = false;

/**
 * True while dayjs formats and parses dates internally. These strings must have Gregorian years.
 */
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

/** The current calendar, as `Intl` names it. */
export const getCalendar = () => (isLunar ? 'buddhist' : 'gregory');

/**
 * "G" is always the Gregorian year, which everything that is sent or saved must use. "Y" is the
 * year of the current calendar.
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
  // For a date with a time zone, dayjs calculates the start of a day through a formatted string.
  Dayjs.prototype.startOf = function startOfUnit(...units) {
    // Every comparison calls this, usually without a unit.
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
