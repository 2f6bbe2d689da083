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

/** Which displays a store should have for a target; nothing where it is not their number that counts. */
export const getDisplayKind = (type: string | undefined): DisplayKind | undefined =>
  kinds[type ?? ''];

export const getIsCoolerType = (type: string | undefined) => getDisplayKind(type) === 'coolers';
