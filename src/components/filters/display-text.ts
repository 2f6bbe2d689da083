import type { ProductText } from '#/domain/pricing/types';
import { capitalizeFirst } from '#/utils/texts';

/** A name that is given for each language, or the same in all of them. */
export function getDisplayText(
  title: ProductText | null | undefined,
  languageCode = '',
  isCapitalize = false,
): string {
  const text = (typeof title === 'string' ? title : title?.[languageCode]) ?? '';
  if (!isCapitalize) return text;
  // What nobody has translated is there in English.
  const isEnglish = typeof title === 'object' && title?.en === text;
  return capitalizeFirst(text, isEnglish ? 'en' : languageCode);
}
