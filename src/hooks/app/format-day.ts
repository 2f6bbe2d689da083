import { layoutDirection } from '#/platform/layout-direction';
import { getFormattedDateString } from '#/utils/dates/date-texts';
import type { DateInput } from '#/utils/dates/parse-date';

/** A day as the current language reads it. */
export const formatDay = (day: DateInput): string =>
  getFormattedDateString(day, layoutDirection.isRightToLeft());

/** From the first to the last day. There is no letter in it that would tell Arabic to begin at the right. */
export const writePeriod = (first: DateInput, last: DateInput): string =>
  `${layoutDirection.isRightToLeft() ? '\u200F' : ''}${formatDay(first)} - ${formatDay(last)}`;
