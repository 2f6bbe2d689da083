// Values that the loyalty service uses for targets.

/**
 * A must-have asks for one product or for one of a group: any quantity, a minimum, or several
 * levels (layered).
 */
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

/**
 * How the points of steps are counted: `individual` ones are added up, `cumulative` ones already
 * include those of the previous steps.
 */
export const pointDisplayTypes = { individual: 'individual', cumulative: 'cumulative' } as const;

/** The unit that a target counts. */
export const targetCalculationTypes = {
  units: 'units',
  kilos: 'kilos',
  dollarSpend: 'dollarSpend',
} as const;

/** A goal that was reached, and one whose points have been paid too. */
export const TARGET_STATUS = { ACHIEVED: 'achieved', AWARDED: 'awarded' } as const;

/** Status of a target or task on cards, bars and steps. */
export const STATUS = {
  SUCCESS: 'success',
  FAILURE: 'failure',
  INPROGRESS: 'inProgress',
  Pending: 'pending',
} as const;

/** The store's progress in one level of a target. */
export const TargetStatus = { NotStarted: 0, InProgress: 1, Achieved: 2 } as const;
