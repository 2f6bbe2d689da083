import { layoutDirection } from '#/platform/layout-direction';
import type { DateInput } from '#/types/common';
import { GetDate, getFormattedDateString } from '#/utils/dates/date-texts';

/** Returns a day in the format of the current language. */
export const formatDay = (day: DateInput): string =>
  getFormattedDateString(day, layoutDirection.isRightToLeft());

/**
 * Returns a period from the first to the last day, each as day, month, year in all languages. It
 * contains no letters that would make Arabic start at the right, hence the direction mark.
 */
export const formatPeriod = (first: DateInput, last: DateInput): string =>
  `${layoutDirection.isRightToLeft() ? '\u200F' : ''}${GetDate(first)} - ${GetDate(last)}`;
