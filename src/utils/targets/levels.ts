import { pointDisplayTypes, TargetStatus } from '#/constants';
import type { TierStep } from '#/types/activities';
import { toNumber } from '../decimals';
import { getMessageFromTemplate } from '../texts';
import { type MessageSegment, parseBoldMessageTemplateUtil } from './messages';

type Format = (value: number) => string;

/** Consecutive steps that share a bar. The app makes the levels, the server the layers. */
export interface TargetLevel {
  /** Number of the level, counted from 1. */
  level: number;
  type: (typeof TargetStatus)[keyof typeof TargetStatus];
  steps: TierStep[];
  minDollarTarget: number;
  maxDollarTarget: number;
  totalPointCanBeEarned: number;
  text: string;
  textTags: MessageSegment[];
}

interface LevelRules {
  stepsPerLevel?: number;
  /** A `pointDisplayTypes` value. By default each step counts individually. */
  pointDisplay?: string | null;
  template?: string;
  achievedTemplate?: string;
  currencyFormat?: Format;
  pointFormat?: Format;
}

const toInteger = (value: unknown) => Math.trunc(toNumber(value));

/** Cuts the steps of a target into levels. `tierAchieved` counts the steps that were reached. */
export function getTargetLevels(
  tierTable: readonly TierStep[] | null | undefined,
  tierAchieved: number | null | undefined,
  {
    stepsPerLevel = 3,
    pointDisplay,
    template,
    achievedTemplate = template,
    currencyFormat = String,
    pointFormat = String,
  }: LevelRules = {},
): TargetLevel[] {
  const table = tierTable ?? [];
  const isCumulative = pointDisplay?.toLowerCase() === pointDisplayTypes.cumulative;
  // Without `tierAchieved`, no level counts as started.
  const achieved = tierAchieved ?? -1;
  const getType = (firstStep: number, nextStep: number) => {
    if (achieved < firstStep) return TargetStatus.NotStarted;
    return achieved < nextStep ? TargetStatus.InProgress : TargetStatus.Achieved;
  };
  let minDollarTarget = 0;
  return Array.from({ length: Math.ceil(table.length / stepsPerLevel) }, (_, index) => {
    const level = index + 1;
    const steps = table.slice(index * stepsPerLevel, level * stepsPerLevel);
    const points = steps.map(({ pointsToAward }) => toInteger(pointsToAward));
    const maxDollarTarget = Math.max(...steps.map(({ dollarTarget }) => toInteger(dollarTarget)));
    const totalPointCanBeEarned = isCumulative
      ? Math.max(...points)
      : points.reduce((sum, value) => sum + value, 0);
    const firstStep = index * stepsPerLevel;
    const type = getType(firstStep, firstStep + steps.length);
    const text = getMessageFromTemplate(
      type === TargetStatus.Achieved ? achievedTemplate : template,
      {
        level,
        amount: currencyFormat(maxDollarTarget),
        points: pointFormat(totalPointCanBeEarned),
      },
    );
    const bounds = { minDollarTarget, maxDollarTarget };
    minDollarTarget = maxDollarTarget;
    const textTags = parseBoldMessageTemplateUtil(text, false);
    return { level, type, steps, ...bounds, totalPointCanBeEarned, text, textTags };
  });
}

/**
 * Returns the level that a bar shows: the current one, or else the last reached one, or else the
 * first.
 */
export function getCurrentLevelTier<Level extends Pick<TargetLevel, 'type'>>(
  levels: readonly Level[],
): Level | undefined {
  return (
    levels.find(({ type }) => type === TargetStatus.InProgress) ??
    levels.findLast(({ type }) => type === TargetStatus.Achieved) ??
    levels[0]
  );
}
