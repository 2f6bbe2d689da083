import { STATUS, targetTypes } from '#/constants';

/** One step of a target: so much spent gives so many points. Some services send them as texts. */
export interface TierStep {
  dollarTarget?: number | string | null;
  pointsToAward?: number | string | null;
  /** Place of the step in the whole table, from 0. */
  index?: number;
}

/** The steps in layers, as layered targets have them, or in one list. */
export type TierTable = readonly (TierStep | readonly TierStep[])[];

type Layer = readonly TierStep[];

function isLayer(entry: TierStep | Layer): entry is Layer {
  return Array.isArray(entry);
}

/** The layers of a table; a plain list of steps is a single layer. */
export function getLayers(table?: TierTable | null): readonly Layer[] {
  const entries = table ?? [];
  return entries.every(isLayer) ? entries : [entries.flat()];
}

export function getIsLayeredTarget(kind?: string): boolean {
  return kind === targetTypes.layeredTarget || kind === targetTypes.monthlyTargetLayered;
}

/** All points of a table whose steps have those of the steps before in them: the largest number. */
export function getCumulativePoints(table?: TierTable | null): number {
  return Math.max(
    0,
    ...(table ?? []).flat().map(({ pointsToAward }) => Number(pointsToAward) || 0),
  );
}

export function getDollarSpendExceedingTarget(
  spend: number | string | null | undefined,
  steps: readonly TierStep[],
): boolean {
  return Number(spend) > Number(steps.at(-1)?.dollarTarget);
}

interface LayeredTarget {
  dollarSpend?: number | string | null;
  tierTableOriginal?: TierTable | null;
}

interface LayeredResult {
  /** Points of the highest step reached; those of the layer that was too high when none was. */
  acquiredPoints?: number;
  status: typeof STATUS.SUCCESS | typeof STATUS.FAILURE;
}

/** What a layered target gave in the end, or only whether it gave anything. */
export function getLayeredTargetBadgeText(target: LayeredTarget, reachedOnly: true): boolean;
export function getLayeredTargetBadgeText(target: LayeredTarget): LayeredResult;
export function getLayeredTargetBadgeText(
  { dollarSpend, tierTableOriginal }: LayeredTarget,
  reachedOnly = false,
): LayeredResult | boolean {
  const spend = Number(dollarSpend ?? 0);
  const isReached = (step?: TierStep) => spend >= Number(step?.dollarTarget);
  let reached: TierStep | undefined;
  let highest: TierStep | undefined;
  for (const layer of getLayers(tierTableOriginal)) {
    highest = layer.at(-1);
    if (!isReached(layer[0])) break;
    reached = layer.findLast(isReached);
  }
  if (reachedOnly) return reached !== undefined;
  const step = reached ?? highest;
  return {
    acquiredPoints: step && Number(step.pointsToAward),
    status: reached ? STATUS.SUCCESS : STATUS.FAILURE,
  };
}
