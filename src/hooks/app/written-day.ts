import { layoutDirection } from '#/platform/layout-direction';
import { getFormattedDateString } from '#/utils/dates/date-texts';

/** A day as the current language reads it. */
export const writeDay = (day: Parameters<typeof getFormattedDateString>[0]): string =>
  getFormattedDateString(day, layoutDirection.isRightToLeft());
