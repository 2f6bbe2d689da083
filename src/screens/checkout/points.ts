import { environment } from '#/api/environment';
import { getCountryFlags, LanguageCodes } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import { toNumber } from '#/utils/decimals';
import { getPointTextForPoland } from '#/utils/points-texts';

/** Selects the points for the order itself, from whichever warehouse it comes. */
export const selectOrderPoints = ({ order }: RootState): number =>
  Math.floor(toNumber(order.estimatedPoints) + toNumber(order.externalEstimatedPoints));

/** Selects the points for the order's promotions; 0 in countries that don't show them. */
export const selectPromotionPoints = ({ productCart }: RootState): number =>
  getCountryFlags(environment.API_SITE_ID).showPromoPointsDeliveryMsg
    ? toNumber(productCart.promoRewardPoints)
    : 0;

/** Returns the text, in Polish with the form of "points" that the number requires. */
export function pluralizePoints(
  text: string,
  points: number,
  languageCode: string,
  texts: TranslationResult['Translate'],
): string {
  return languageCode === LanguageCodes.pl_PL ? getPointTextForPoland(points, texts, text) : text;
}
