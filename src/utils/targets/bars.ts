import { pointDisplayTypes } from '#/constants';
import { toNumber } from '../decimals';
import type { TierStep } from './tiers';

/** A value, and how far along a bar it stands, in percent. */
export interface BarAnchor {
  value: number;
  position: number;
}

/**
 * Puts marks where their values stand, but never closer to each other than this. The last one
 * stands at the end.
 */
export function placeMarks(
  values: readonly number[],
  minimum: number,
  maximum: number,
  distance: number,
): BarAnchor[] {
  const last = values.length - 1;
  const gap = Math.min(distance, 100 / values.length);
  let least = gap / 2;
  return values.map((value, index) => {
    if (index === last) return { value, position: 100 };
    // The labels of the last mark end where the bar ends; those of the others are centred.
    const most = 100 - (last - index + 0.5) * gap;
    const position = ((value - minimum) / (maximum - minimum || 1)) * 100;
    const place = Math.max(Math.min(position, most), least);
    least = place + gap;
    return { value, position: place };
  });
}

/** How far a bar is filled that passes each of its marks when the mark's value is reached. */
export function getFilledShare(
  value: number,
  minimum: number,
  marks: readonly BarAnchor[],
): number {
  let from: BarAnchor = { value: minimum, position: 0 };
  for (const mark of marks) {
    if (value < mark.value) {
      const share = (value - from.value) / (mark.value - from.value);
      return Math.max(from.position + share * (mark.position - from.position), 0);
    }
    from = mark;
  }
  return 100;
}

interface PointsModel {
  steps: readonly { originalItem?: TierStep }[];
  currentValue?: number;
  pointDisplay?: string;
  tierTable?: readonly TierStep[] | null;
}

/** The points of the steps that were reached. */
export function getAcquiredPoints({
  currentValue = 0,
  pointDisplay,
  steps,
  tierTable,
}: PointsModel): number {
  const reached = (tierTable ?? steps.flatMap(({ originalItem }) => originalItem ?? []))
    .filter(({ dollarTarget }) => toNumber(dollarTarget) <= currentValue)
    .map(({ pointsToAward }) => toNumber(pointsToAward));
  return pointDisplay?.toLowerCase() === pointDisplayTypes.cumulative
    ? (reached.at(-1) ?? 0)
    : reached.reduce((sum, points) => sum + points, 0);
}
