import type { ReactNode } from 'react';
import { layoutDirection } from '#/platform/layout-direction';

const beginsLatin = /^[^A-Za-z\u00C0-\u024F\u0600-\u06FF]*[A-Za-z\u00C0-\u024F]/;
const hasArabic = /[\u0600-\u06FF]/;
const rightToLeftMark = '\u200F';

/**
 * Returns the direction mark that a text needs in a right-to-left layout. Phones and browsers take
 * the direction from the first letter, which garbles an Arabic sentence that starts with a brand
 * name.
 */
export function getDirectionMark(...parts: ReactNode[]): string {
  if (!layoutDirection.isRightToLeft()) return '';
  const text = parts
    .flat(2)
    .filter((part) => typeof part === 'string')
    .join('');
  return beginsLatin.test(text) && hasArabic.test(text) ? rightToLeftMark : '';
}

/**
 * Returns the direction mark that a voucher code or phone number needs in a sentence: among Arabic
 * words its groups would be reordered.
 */
export const getCodeMark = (): string => (layoutDirection.isRightToLeft() ? '\u200E' : '');
