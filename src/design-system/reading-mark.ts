import type { ReactNode } from 'react';
import { layoutDirection } from '#/platform/layout-direction';

const beginsLatin = /^[^A-Za-z\u00C0-\u024F\u0600-\u06FF]*[A-Za-z\u00C0-\u024F]/;
const hasArabic = /[\u0600-\u06FF]/;
const rightToLeftMark = '\u200F';

/**
 * The mark that must stand before a text in a layout from right to left. Phones and browsers let a
 * text run the way of its first letter, which puts an Arabic sentence out of order when it begins
 * with a brand's name.
 */
export function getReadingMark(...parts: ReactNode[]): string {
  if (!layoutDirection.isRightToLeft()) return '';
  const text = parts
    .flat(2)
    .filter((part) => typeof part === 'string')
    .join('');
  return beginsLatin.test(text) && hasArabic.test(text) ? rightToLeftMark : '';
}

/**
 * The mark that must stand before a voucher's code or a telephone number in a sentence: among
 * Arabic words their groups would change places.
 */
export const getCodeMark = (): string => (layoutDirection.isRightToLeft() ? '\u200E' : '');
