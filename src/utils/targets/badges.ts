import {
  LanguageCodes,
  musthaveTypes,
  pointDisplayTypes,
  STATUS,
  TARGET_STATUS,
  type Texts,
  targetTypes,
  VisitStatus,
} from '#/constants';
import type { Visit } from '#/types/activities';
import { GetTotal } from '../decimals';
import { getPolandPointText, getTargetText } from '../points-texts';
import {
  getCumulativePoints,
  getIsLayeredTarget,
  getLayeredTargetBadgeText,
  type TierTable,
} from './tiers';

type Amount = number | string;
type PointFormat = (points: Amount) => string;

interface BadgeTarget {
  targetType?: string;
  /** Type of a target without `targetType`. */
  type?: string;
  mustHaveTargetType?: string;
  targetGoalStatus?: string;
  status?: string;
  pointDisplay?: string;
  isLayered?: boolean;
  pointsToAward?: Amount | null;
  pointsToEarn?: Amount | null;
  maxPointsAwarded?: Amount | null;
  estimatedPointsToAllocate?: Amount | null;
  minThresholdFlag?: boolean;
  minThreshold?: Amount | null;
  actualAmount?: Amount | null;
  dollarSpend?: Amount | null;
  tierTable?: TierTable | null;
  tierTableOriginal?: TierTable | null;
}

interface ProgressStep {
  stepStatus?: string;
  /** The text below the step: its points. */
  bottomPoints?: string;
}

/** Returns the points that a target can earn, or has earned once its threshold is reached. */
export function getTotalPointsToDisplay(target: BadgeTarget, isThresholdCounted: boolean): Amount {
  const kind = target.targetType || target.type;
  const mustHaveKind = target.mustHaveTargetType || target.type;
  if (getIsLayeredTarget(kind) && target.pointDisplay === pointDisplayTypes.individual) {
    return GetTotal(target.tierTable?.flat(), 'pointsToAward');
  }
  const isCumulative =
    kind === targetTypes.mustHaveProduct &&
    target.pointDisplay === pointDisplayTypes.cumulative &&
    target.isLayered;
  if (isCumulative || getIsLayeredTarget(kind)) return getCumulativePoints(target.tierTable);

  const isLayeredMustHave =
    mustHaveKind === musthaveTypes.productLayered ||
    mustHaveKind === musthaveTypes.productGroupLayered;
  if (isLayeredMustHave && target.pointDisplay === pointDisplayTypes.individual) {
    return target.maxPointsAwarded ?? 0;
  }

  const { minThreshold, actualAmount } = target;
  const isThresholdMet =
    target.minThresholdFlag && minThreshold && Number(actualAmount) >= Number(minThreshold);
  if (isThresholdMet && isThresholdCounted) return target.estimatedPointsToAllocate ?? 0;
  return target.pointsToAward || target.pointsToEarn || 0;
}

/**
 * Returns the points of the last step before the first unreached one, or the number of these steps.
 */
export function getAcquiredBottomPoints(
  steps: readonly ProgressStep[],
  texts: Texts,
  prefix: string,
  countOnly: true,
): number;
export function getAcquiredBottomPoints(
  steps: readonly ProgressStep[],
  texts: Texts,
  prefix?: string,
): string;
export function getAcquiredBottomPoints(
  steps: readonly ProgressStep[],
  texts: Texts,
  prefix = '',
  countOnly = false,
): string | number {
  const firstMissed = steps.findIndex(({ stepStatus }) => stepStatus !== STATUS.SUCCESS);
  const count = firstMissed < 0 ? steps.length : firstMissed;
  if (countOnly) return count;
  return steps[count - 1]?.bottomPoints ?? `${prefix} ${texts.pts}`;
}

/** Returns the badge of a target: the points that it has earned or can still earn. */
export function getBadgetTextForTargets(
  target: BadgeTarget,
  languageCode: string,
  texts: Texts,
  pointFormat: PointFormat,
  progressBarModel: { steps?: readonly ProgressStep[] } = {},
  isEndDatePassed = false,
  status = '',
  /** True if a layered target shows its earned points after its end. */
  isBadgeConverted = false,
): string {
  const kind = target.targetType || target.type;
  const isPolish = languageCode === LanguageCodes.pl_PL;
  const isRack = kind === targetTypes.RacksAndCoolersTarget;
  if (isRack && isEndDatePassed) {
    const text = getAcquiredBottomPoints(progressBarModel.steps ?? [], texts, '0');
    return isPolish ? getPolandPointText(Number.parseFloat(text), texts, pointFormat) : text;
  }

  const points = getTotalPointsToDisplay(target, isEndDatePassed);
  if (isPolish) return getPolandPointText(points, texts, pointFormat);
  if (kind === targetTypes.firstPosition || kind === targetTypes.monthlyTarget) {
    return getTargetText(points, texts, pointFormat, false, languageCode);
  }
  if (getIsLayeredTarget(kind) && isBadgeConverted && isEndDatePassed) {
    const { acquiredPoints = 0 } = getLayeredTargetBadgeText(target);
    return getTargetText(acquiredPoints, texts, pointFormat, false, languageCode);
  }

  const isRunning = isRack || (status || target.status) === STATUS.INPROGRESS;
  const canEarn =
    kind === targetTypes.mustHaveProduct || target.targetGoalStatus !== TARGET_STATUS.ACHIEVED;
  return getTargetText(
    points,
    texts,
    pointFormat,
    canEarn && isRunning && !isEndDatePassed,
    languageCode,
  );
}

export function getVisitStatus({ status }: Visit): string {
  return status?.toLowerCase() ?? VisitStatus.Pending;
}

export function getAnyVisitSuccessFullCheck(visits: readonly Visit[] = []): boolean {
  return visits.some((visit) => getVisitStatus(visit) === VisitStatus.Yes);
}

export function lastVisitStatus(visits: readonly Visit[]): string {
  const last = visits.at(-1);
  return last ? getVisitStatus(last) : '';
}

/**
 * Returns the badge of a target with several visits. After the last visit it shows the earned
 * points.
 */
export function getIterationBadgeText(
  points: Amount,
  texts: Texts,
  pointFormat: PointFormat,
  visits: readonly Visit[] = [],
  isEndDatePassed = false,
  languageCode = '',
): string {
  const hasSeveral = visits.length > 1;
  const isOver = isEndDatePassed || lastVisitStatus(visits) !== VisitStatus.Pending;
  const isCounted = hasSeveral && isOver && getAnyVisitSuccessFullCheck(visits);
  const acquired = isCounted
    ? GetTotal(
        visits.filter((visit) => getVisitStatus(visit) === VisitStatus.Yes),
        'pointAvailable',
      )
    : 0;
  const canEarn = hasSeveral && visits.some((visit) => getVisitStatus(visit) !== VisitStatus.No);
  return getTargetText(
    isCounted ? acquired : points,
    texts,
    pointFormat,
    acquired === 0 && canEarn,
    languageCode,
  );
}
