import type { TranslationResult } from '#/i18n/translation';
import { readNumber } from '../decimals';
import type { AssociatedTarget } from './associated';

type Texts = TranslationResult['SellMoreViewTranslation'];

function getLabel({ isLayered, minThresholdFlag }: AssociatedTarget, actual: number, goal: number) {
  if (actual >= goal || (isLayered && actual > 0)) return 'earned';
  return isLayered || minThresholdFlag ? 'earnUpTo' : 'earn_label';
}

/** What the page of a must-have challenge says about its products and its points. */
export function describeMustHaveChallenge(
  target: AssociatedTarget,
  texts: Texts,
  pointFormat: (points: number) => string,
) {
  const { isLayered, minThresholdFlag } = target;
  const actual = readNumber(target.actualAmount);
  const goal = readNumber(target.targetAmount);
  const left = readNumber(target.pointsToEarn);
  const most = readNumber(target.maxPointsAwarded);
  const missing = readNumber(target.minThreshold) - actual;
  return {
    actual,
    goal,
    /** All that can be earned. */
    mostPoints: isLayered ? most : left,
    count: `${pointFormat(actual)}/${pointFormat(goal)} ${texts.products}`,
    remaining: actual >= goal ? texts.congrats : `${pointFormat(goal - actual)} ${texts.remaining}`,
    /** Until the points are unlocked. */
    missing:
      minThresholdFlag && missing > 0
        ? `${pointFormat(missing)} ${missing > 1 ? texts.productsToUnlock : texts.productToUnlock}`
        : undefined,
    label: texts[getLabel(target, actual, goal)],
    // A layered target has in its points only what is still to earn.
    points: isLayered ? most - (actual > 0 ? left : 0) : left,
  };
}
