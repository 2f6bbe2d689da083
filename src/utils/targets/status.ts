import { DateFormat, STATUS, targetTypes } from '#/constants';
import { GetCurrentDate } from '../dates/current-date';
import dayjs from '../dates/dayjs';
import type { DateInput } from '../dates/parse-date';
import { toNumber } from '../decimals';
import { getIsLayeredTarget } from './tiers';

/** A value of `STATUS`. */
export type TargetState = (typeof STATUS)[keyof typeof STATUS];

const signs = { check: 'check', close: 'close', lock: 'lock-outline', none: '' } as const;

/** The share of a value in its maximum, in percent, up to 100. Returns can bring it below 0. */
export function getProgressPercentageValue(value: number, maximum: number): number {
  return Math.min((value / maximum) * 100, 100);
}

/** `getProgressPercentageValue` for unchecked server values; 0 without a goal. */
export function progressPercentageValue(value: unknown, goal: unknown): number {
  const maximum = toNumber(goal);
  return maximum > 0 ? getProgressPercentageValue(toNumber(value), maximum) : 0;
}

/**
 * Whether a target's last day is over. Servers send it in their own clock's time; it still counts
 * as a whole. What has no last day goes on.
 */
export function isDayOver(endDate: DateInput): boolean {
  if (!endDate) return false;
  const end = dayjs.utc(endDate);
  return end.isValid() && GetCurrentDate() > end.format(DateFormat.GGGG_MM_DD);
}

interface Progress {
  percent: number;
  endDate: DateInput;
  /** Whether the target counts only together with another one. */
  isPrerequisite?: boolean;
  prerequisitePercent?: number;
  /** The country shows what returns have taken away. */
  showNegativeTransaction?: boolean;
  isThresholdPassed?: boolean;
  optedIn?: boolean;
}

/** Where a target stands by its progress and its last day. */
export function getLinearProgressBarStatus({
  percent,
  endDate,
  isPrerequisite = false,
  prerequisitePercent = Number.NaN,
  showNegativeTransaction = false,
  isThresholdPassed = false,
  optedIn = true,
}: Progress): TargetState {
  const isReached = percent >= 100 && optedIn;
  const isRunning = (showNegativeTransaction || percent >= 0) && !isDayOver(endDate);
  if (isPrerequisite) {
    if (isReached && prerequisitePercent >= 100) return STATUS.SUCCESS;
    return isRunning && prerequisitePercent >= 0 ? STATUS.INPROGRESS : STATUS.FAILURE;
  }
  if (isReached || isThresholdPassed) return STATUS.SUCCESS;
  return isRunning ? STATUS.INPROGRESS : STATUS.FAILURE;
}

interface StepTarget {
  targetType?: string;
  minThresholdPassed?: boolean;
}

interface BarModel {
  currentValue?: number;
  steps?: readonly { targetValue?: number }[];
}

const { RacksAndCoolersTarget, mustHaveProduct } = targetTypes;

/** The status that colours the filled part of a bar with steps. */
export function getStatus({
  status,
  progressBarModel: { currentValue = 0, steps = [] },
  targetData: { targetType } = {},
}: {
  status?: string;
  progressBarModel: BarModel;
  targetData?: StepTarget;
}): string | undefined {
  const countsSteps = getIsLayeredTarget(targetType) || targetType === RacksAndCoolersTarget;
  const hasReachedStep = steps.some(
    ({ targetValue }) => targetValue !== undefined && targetValue <= currentValue,
  );
  return countsSteps && hasReachedStep ? STATUS.INPROGRESS : status;
}

interface StepState {
  levelUnlocked: boolean;
  status?: string;
  isStepIcon?: boolean;
  /** The step is the least that the target asks for. */
  minThreshold?: boolean;
  targetData?: StepTarget;
}

/** The sign of one step, and the status that colours it. An empty name is no sign. */
export function getIconAndStatus({
  levelUnlocked,
  status,
  isStepIcon = false,
  minThreshold,
  targetData: { minThresholdPassed, targetType } = {},
}: StepState): { stepIconName: string; status?: string } {
  const isFailed = status === STATUS.FAILURE;
  if (getIsLayeredTarget(targetType)) {
    if (levelUnlocked) return { stepIconName: signs.check, status: STATUS.INPROGRESS };
    if (isFailed) return { stepIconName: signs.close, status };
    return { stepIconName: isStepIcon ? signs.lock : signs.none, status: STATUS.INPROGRESS };
  }
  const isRack = targetType === RacksAndCoolersTarget;
  if (isRack || targetType === mustHaveProduct) {
    const counts = isRack || !isFailed || minThresholdPassed;
    if (levelUnlocked && counts) return { stepIconName: signs.check, status };
    if (isFailed) return { stepIconName: signs.close, status };
    return { stepIconName: isRack && !minThreshold ? signs.none : signs.lock, status };
  }
  if (isFailed) return { stepIconName: signs.close, status };
  return { stepIconName: levelUnlocked ? signs.check : signs.lock, status };
}

/** Sign of a target's badge; undefined for one that is still open. */
export function getIcons(status?: string): string | undefined {
  if (status === STATUS.SUCCESS) return 'check-circle';
  return status === STATUS.FAILURE ? 'cancel' : undefined;
}
