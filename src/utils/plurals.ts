/**
 * Returns the one of two words that follows the number. In Arabic that is the plural only after 2 to
 * 10: "3 products", but "12 product".
 */
export function pluralize(
  count: number,
  languageCode: string,
  singular: string,
  plural: string,
): string {
  const isPlural = languageCode.startsWith('ar') ? count >= 2 && count <= 10 : count !== 1;
  return isPlural ? plural : singular;
}
