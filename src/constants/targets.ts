// Words of the loyalty service about targets, as it sends them.

export const musthaveTypes = {
  productWithmin: 'product-with-min',
  productWithoutMin: 'product-without-min',
  productLayered: 'product-layered',
  productGroupWithMin: 'product-group-with-min',
  productGroupWithoutMin: 'product-group-without-min',
  productGroupLayered: 'product-group-layered',
  firstPosition: 'first-position',
} as const;

export const targetTypes = {
  monthlyTarget: 'monthly-target',
  monthlyTargetLayered: 'monthly-target-layered',
  MonthlyPrerequisiteTarget: 'monthly-prerequisite-target',
  productTarget: 'product-target',
  prerequisiteTarget: 'prerequisite-target',
  layeredTarget: 'layered-target',
  mustHaveProduct: 'must-have-product',
  RacksAndCoolersTarget: 'racks-and-coolers-target',
  firstPosition: musthaveTypes.firstPosition,
} as const;

/** Kinds of racks and coolers, as the servers write them out. */
export const racksTypes = {
  snacksRacksWithMinThreshold: 'Snacks Racks With Min Threshold',
  snacksRacksWithoutMinThreshold: 'Snacks Racks Without Min Threshold',
  beverageRacksWithMinThreshold: 'Beverage Racks With Min Threshold',
  beverageRacksWithoutMinThreshold: 'Beverage Racks Without Min Threshold',
  beverageCoolersWithMinThreshold: 'With Minimum Threshold, Without Cooler Efficiency',
  beverageCoolersWithoutMinThreshold: 'Without Minimum Threshold, Without Cooler Efficiency',
  beverageCoolersEfficiencyWithMinThreshold: 'With Minimum Threshold, With Cooler Efficiency',
  beverageCoolersEfficiencyWithoutMinThreshold: 'Without Minimum Threshold, With Cooler Efficiency',
  coolerShelfParticipation: 'Cooler Shelf Participation',
  coolerEfficiencyWithoutAvaiability: 'Cooler Efficiency Without Availability',
} as const;

/** Whether a step's points come on top of those of the steps before, or have them in them. */
export const pointDisplayTypes = { individual: 'individual', cumulative: 'cumulative' } as const;

/** What a target counts. */
export const targetCalculationTypes = {
  units: 'units',
  kilos: 'kilos',
  dollarSpend: 'dollarSpend',
} as const;

/** A goal that was reached, and one whose points have been paid too. */
export const TARGET_STATUS = { ACHIEVED: 'achieved', AWARDED: 'awarded' } as const;

/** How cards, bars and their steps show where a target or task stands. */
export const STATUS = {
  SUCCESS: 'success',
  FAILURE: 'failure',
  INPROGRESS: 'inProgress',
  Pending: 'pending',
} as const;

/** How far a store has come with one level of a target. */
export const TargetStatus = { NotStarted: 0, InProgress: 1, Achieved: 2 } as const;
