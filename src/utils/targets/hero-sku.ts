import type { TranslationResult } from '#/i18n/translation';
import type { AssociatedTarget } from '#/types/activities';
import { toNumber } from '../decimals';
import type { ChallengePoints } from './challenge-points';

type Texts = TranslationResult['SellMoreViewTranslation'];

type MustHaveFigures = Pick<
  AssociatedTarget,
  | 'actualAmount'
  | 'isLayered'
  | 'maxPointsAwarded'
  | 'minThresholdFlag'
  | 'pointsToEarn'
  | 'targetAmount'
>;

export function getMustHavePoints(target: MustHaveFigures): ChallengePoints {
  const { isLayered, minThresholdFlag } = target;
  const actual = toNumber(target.actualAmount);
  const left = toNumber(target.pointsToEarn);
  const hasBegun = actual > 0;
  const isEarned = actual >= toNumber(target.targetAmount) || (isLayered && hasBegun);
  const openLabel = isLayered || minThresholdFlag ? 'earnUpTo' : 'earn_label';
  return {
    label: isEarned ? 'earned' : openLabel,
    // A layered target has in its points only what is still to earn.
    points: isLayered ? toNumber(target.maxPointsAwarded) - (hasBegun ? left : 0) : left,
  };
}

/** Returns the texts about products and points for the page of a must-have challenge. */
export function describeMustHaveChallenge(
  target: AssociatedTarget,
  texts: Texts,
  pointFormat: (points: number) => string,
) {
  const { isLayered, minThresholdFlag } = target;
  const actual = toNumber(target.actualAmount);
  const goal = toNumber(target.targetAmount);
  const { label, points } = getMustHavePoints(target);
  const missing = toNumber(target.minThreshold) - actual;
  return {
    actual,
    goal,
    /** All points that can be earned. */
    maxPoints: toNumber(isLayered ? target.maxPointsAwarded : target.pointsToEarn),
    count: `${pointFormat(actual)}/${pointFormat(goal)} ${texts.products}`,
    remaining: actual >= goal ? texts.congrats : `${pointFormat(goal - actual)} ${texts.remaining}`,
    /**
     * Text with the number of products that are still needed to unlock the points, or undefined.
     */
    missing:
      minThresholdFlag && missing > 0
        ? `${pointFormat(missing)} ${missing > 1 ? texts.productsToUnlock : texts.productToUnlock}`
        : undefined,
    label: texts[label],
    points,
  };
}
