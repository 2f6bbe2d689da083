import { type CountryFlags, LanguageCodes, STATUS, targetTypes } from '#/constants';
import { getPolandPointText, getTargetText } from '../points-texts';
import { getTargetPoints } from './record';
import type { FormattedTargetData, TargetFormats } from './sales-target';
import {
  getDollarSpendExceedingTarget,
  getIsLayeredTarget,
  getLayeredTargetBadgeText,
} from './tiers';

type BadgeFlags = Pick<CountryFlags, 'isSpendExceedingTarget' | 'targetBadgeConversion'>;

/**
 * Returns the badge of a sales target in a list. If it has steps, the badge says "up to" until all
 * are reached.
 */
export function getOpportunityBadge(
  target: FormattedTargetData,
  { Translate, languageCode, pointFormat }: TargetFormats,
  { isSpendExceedingTarget, targetBadgeConversion }: BadgeFlags,
): string {
  const { dollarSpend, isEndDatePassed, status, targetType, tierTable } = target;
  const total = getTargetPoints(target, isSpendExceedingTarget);
  if (languageCode === LanguageCodes.pl_PL) {
    return getPolandPointText(total, Translate, pointFormat);
  }
  if (!getIsLayeredTarget(targetType))
    return getTargetText(total, Translate, pointFormat, false, languageCode);
  if (targetBadgeConversion && isEndDatePassed) {
    const { acquiredPoints = 0 } = getLayeredTargetBadgeText(target);
    return getTargetText(acquiredPoints, Translate, pointFormat, false, languageCode);
  }
  const isExceeded =
    isSpendExceedingTarget &&
    targetType === targetTypes.monthlyTargetLayered &&
    getDollarSpendExceedingTarget(dollarSpend, tierTable);
  const points = isExceeded ? target.pointsToAward : total;
  return getTargetText(points, Translate, pointFormat, status !== STATUS.SUCCESS, languageCode);
}
