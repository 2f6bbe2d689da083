import type { CatalogueProductRecord, ProductText } from '#/types/products';
import { keepOnOneLine, sanitizeDisplayValue } from '#/utils/texts';

/** Name and size as one text. */
export function getProductTitle(
  { displayName, displaySize }: Pick<CatalogueProductRecord, 'displayName' | 'displaySize'>,
  getLocaleValue: (text: ProductText | undefined) => string,
): string {
  const name = sanitizeDisplayValue(getLocaleValue(displayName));
  return `${name} ${keepOnOneLine(getLocaleValue(displaySize))}`.trim();
}
