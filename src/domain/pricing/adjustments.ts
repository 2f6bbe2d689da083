import {
  getContractualDiscountTypesVanAndPreSell,
  getCountryFlags,
  getPromotionalDiscountTypesVanAndPreSell,
  type SiteId,
} from '#/constants';
import type { PriceAdjustment } from '#/types/products';
import {
  add,
  convertToFixed,
  divide,
  multiply,
  percentOf,
  subtract,
  sumOf,
  toNumber,
} from '#/utils/decimals';
import { isPercentUnit } from './taxes';

type Adjustments = readonly PriceAdjustment[] | null | undefined;

export interface AdjustmentAmount {
  value: number;
  percent: number;
  /** Only set on sites that count by discount codes, if there is something to round. */
  roundedValue?: number;
}

interface PriorityDiscount {
  /** All discounts up to and including this one. */
  discountAmount: number;
  netSum: number;
  discountPercentage: number;
  priority: number;
}

/**
 * The surcharge and the discounts that result from a price's adjustments. All amounts are positive.
 */
export interface PriceAdjustmentsRecord {
  surcharge: AdjustmentAmount;
  contractual: AdjustmentAmount;
  promotional: AdjustmentAmount;
  /** Orders use this spelling. */
  adjusmentsIds: string;
  /** The discounts by priority, on sites that calculate by priority. */
  discounts?: PriorityDiscount[];
}

/** One adjustment of a price, with its sign: discounts are negative. */
export interface DiscountValue {
  value: number;
  percent: number;
  isPromotional: boolean;
  roundedValue?: number;
}

interface DiscountTypeOptions {
  /** True on sites that only count the discount codes below, one after the other. */
  isEnabled: boolean;
  contractualDiscountTypes: readonly string[];
  promotionalDiscountTypes: readonly string[];
}

/** The contractual discount, then the promotional ones: the site's second code comes last. */
export function GetDiscountArrayByTypes(
  adjustments: Adjustments,
  contractualTypes: readonly string[] = [],
  promotionalTypes: readonly string[] = [],
  siteId: SiteId,
): PriceAdjustment[] {
  const percents = (adjustments ?? []).filter(({ unit }) => isPercentUnit(unit));
  const contractual = percents.find(({ type }) => contractualTypes.includes(type ?? ''));
  const lastType = getPromotionalDiscountTypesVanAndPreSell(siteId)[1];
  const promotional = percents
    .filter(({ type }) => promotionalTypes.includes(type ?? ''))
    .sort((a, b) => Number(a.type === lastType) - Number(b.type === lastType));
  return contractual ? [contractual, ...promotional] : promotional;
}

export function GetDiscountedValue(
  base: number,
  adjustments: Adjustments,
  { isEnabled, contractualDiscountTypes, promotionalDiscountTypes }: DiscountTypeOptions,
  isRounded: boolean,
  siteId: SiteId,
): DiscountValue[] {
  const applied = isEnabled
    ? GetDiscountArrayByTypes(
        adjustments,
        contractualDiscountTypes,
        promotionalDiscountTypes,
        siteId,
      )
    : (adjustments ?? []);
  const round = (value: number) => (isRounded ? convertToFixed(value, 2) : value);
  let net = base;
  return applied.map(({ type, rate, unit }) => {
    const percent = toNumber(rate);
    if (!isPercentUnit(unit)) {
      const value = round(percent);
      return { value, percent: divide(multiply(percent, 100), base), isPromotional: false };
    }
    const value = round(percentOf(percent, isEnabled ? net : base));
    if (!isEnabled) return { value, percent, isPromotional: false };
    const roundedValue = convertToFixed(value);
    net = add(net, roundedValue);
    const isPromotional = promotionalDiscountTypes.includes(type ?? '');
    return { value, percent, isPromotional, roundedValue };
  });
}

interface PriorityStep {
  priority: number;
  isPercent: boolean;
  rate: number;
}

/** Adjustments of one priority are taken off the same amount, so their rates add up. */
function joinParallelPriorities(adjustments: readonly PriceAdjustment[]): PriorityStep[] {
  const steps = new Map<string, PriorityStep>();
  for (const { priority: order, unit, rate } of adjustments) {
    const priority = toNumber(order);
    const isPercent = isPercentUnit(unit);
    const key = `${priority}|${isPercent}`;
    const joined = add(steps.get(key)?.rate ?? 0, toNumber(rate));
    steps.set(key, { priority, isPercent, rate: joined });
  }
  return [...steps.values()].sort((a, b) => a.priority - b.priority);
}

export function GetPriorityDiscountedValue(
  base: number,
  adjustments: Adjustments,
): { contractual: AdjustmentAmount; discounts?: PriorityDiscount[] } {
  if (!adjustments?.length) return { contractual: { value: 0, percent: 0 } };
  let netSum = base;
  const discounts = joinParallelPriorities(adjustments).map(({ priority, isPercent, rate }) => {
    netSum = add(netSum, isPercent ? percentOf(rate, netSum) : rate);
    return {
      discountAmount: subtract(base, netSum),
      netSum,
      discountPercentage: rate,
      priority,
    };
  });
  const value = subtract(base, netSum);
  const percent = convertToFixed(divide(multiply(value, 100), base), 2);
  return { contractual: { value, percent }, discounts };
}

function sumValues(values: readonly DiscountValue[], sign: 1 | -1): AdjustmentAmount {
  const sum = (read: (value: DiscountValue) => number) => multiply(sumOf(values, read), sign);
  const roundedValue = sum((entry) => entry.roundedValue ?? 0);
  return {
    value: sum(({ value }) => value),
    percent: sum(({ percent }) => percent),
    ...(roundedValue !== 0 && { roundedValue }),
  };
}

const nothing: AdjustmentAmount = { value: 0, percent: 0 };

/**
 * Surcharge and discounts on a price, for as many units as the price is for. The business model
 * makes no difference yet.
 */
export function GetProductPriceAdjustments(
  base = 0,
  adjustments: Adjustments = [],
  enablePriorityCalculation: boolean,
  siteId: SiteId,
  _businessModel?: string,
  isRounded = false,
): PriceAdjustmentsRecord {
  const adjusmentsIds = (adjustments ?? []).map(({ id }) => id).join(',');
  const empty = { surcharge: nothing, contractual: nothing, promotional: nothing, adjusmentsIds };
  if (!adjustments?.length) return empty;
  if (enablePriorityCalculation) {
    return { ...empty, ...GetPriorityDiscountedValue(base, adjustments) };
  }
  const options: DiscountTypeOptions = {
    isEnabled: getCountryFlags(siteId).isDiscountTypesForVanAndPreSell,
    contractualDiscountTypes: getContractualDiscountTypesVanAndPreSell(siteId),
    promotionalDiscountTypes: getPromotionalDiscountTypesVanAndPreSell(siteId),
  };
  const values = GetDiscountedValue(base, adjustments, options, isRounded, siteId);
  const contractual = values.filter(({ isPromotional }) => !isPromotional);
  const { value, percent } = sumValues(contractual, 1);
  if (value > 0) return { ...empty, surcharge: { value, percent } };
  const promotional = values.filter(({ isPromotional }) => isPromotional);
  return {
    ...empty,
    contractual: sumValues(contractual, -1),
    promotional: sumValues(promotional, -1),
  };
}
