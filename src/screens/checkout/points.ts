import { environment } from '#/api/environment';
import { LanguageCodes } from '#/constants';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import { toNumber } from '#/utils/decimals';
import { getPointTextForPoland } from '#/utils/points-texts';

/** What the order earns by itself, whichever warehouse it comes from. */
export const selectOrderPoints = ({ order }: RootState): number =>
  Math.floor(toNumber(order.estimatedPoints) + toNumber(order.externalEstimatedPoints));

/** What its promotions earn besides, where the country counts that with the order. */
export const selectPromotionPoints = ({ productCart }: RootState): number =>
  getCountryFlags(environment.API_SITE_ID).showPromoPointsDeliveryMsg
    ? toNumber(productCart.promoRewardPoints)
    : 0;

/** The word for points. Polish has a form of it for each kind of count. */
export function wordPoints(
  text: string,
  points: number,
  languageCode: string,
  texts: TranslationResult['Translate'],
): string {
  return languageCode === LanguageCodes.pl_PL ? getPointTextForPoland(points, texts, text) : text;
}
