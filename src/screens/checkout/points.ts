import { LanguageCodes } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import { toNumber } from '#/utils/decimals';
import { getPointTextForPoland } from '#/utils/points-texts';

/** What the order earns by itself, whichever warehouse it comes from. */
export const selectOrderPoints = ({ order }: RootState): number =>
  Math.floor(toNumber(order.estimatedPoints) + toNumber(order.externalEstimatedPoints));

/** The word for points. Polish has a form of it for each kind of count. */
export function wordPoints(
  text: string,
  points: number,
  languageCode: string,
  texts: TranslationResult['Translate'],
): string {
  return languageCode === LanguageCodes.pl_PL ? getPointTextForPoland(points, texts, text) : text;
}
