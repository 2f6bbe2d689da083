import type { ProductText } from '#/domain/pricing/types';
import { Capitalize } from '#/utils/texts';

/** A name that is given for each language, or the same in all of them. */
export function getDisplayText(
  title: ProductText | null | undefined,
  languageCode = '',
  isCapitalize = false,
): string {
  const text = (typeof title === 'string' ? title : title?.[languageCode]) ?? '';
  return isCapitalize ? Capitalize(text, languageCode) : text;
}
