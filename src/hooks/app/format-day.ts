import { layoutDirection } from '#/platform/layout-direction';
import type { DateInput } from '#/types/common';
import { getFormattedDateString } from '#/utils/dates/date-texts';

/** Returns a day in the format of the current language. */
export const formatDay = (day: DateInput): string =>
  getFormattedDateString(day, layoutDirection.isRightToLeft());

/**
 * Returns a period from the first to the last day. It contains no letters that would make Arabic
 * start at the right, hence the direction mark.
 */
export const formatPeriod = (first: DateInput, last: DateInput): string =>
  `${layoutDirection.isRightToLeft() ? '\u200F' : ''}${formatDay(first)} - ${formatDay(last)}`;
