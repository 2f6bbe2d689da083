import { racksTypes } from '#/constants';

export type DisplayKind = 'snackRacks' | 'beverageRacks' | 'coolers';

const kinds: Partial<Record<string, DisplayKind>> = {
  [racksTypes.snacksRacksWithMinThreshold]: 'snackRacks',
  [racksTypes.snacksRacksWithoutMinThreshold]: 'snackRacks',
  [racksTypes.beverageRacksWithMinThreshold]: 'beverageRacks',
  [racksTypes.beverageRacksWithoutMinThreshold]: 'beverageRacks',
  [racksTypes.beverageCoolersWithMinThreshold]: 'coolers',
  [racksTypes.beverageCoolersWithoutMinThreshold]: 'coolers',
  [racksTypes.beverageCoolersEfficiencyWithMinThreshold]: 'coolers',
  [racksTypes.beverageCoolersEfficiencyWithoutMinThreshold]: 'coolers',
};

/**
 * Returns the type of display that a target requires, or undefined if the number of displays
 * doesn't count.
 */
export const getDisplayKind = (type: string | undefined): DisplayKind | undefined =>
  kinds[type ?? ''];

/** Returns false for targets that count the shelves or sales of a cooler. */
export const getIsCoolerType = (type: string | undefined) => getDisplayKind(type) === 'coolers';
