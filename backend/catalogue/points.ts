import { type CountryName, PromoConditionType, PromotionType } from '../../src/constants';
import { toLocalMoney } from '../market';
import { getBrandId } from './brands';
import type { Campaign } from './campaigns';
import { findGood } from './goods';

const dollarsPerPoint = 10;

/** Calculates the points for an order's total. */
export function estimatePoints(country: CountryName, amount: number): number {
  return Math.max(0, Math.floor(amount / toLocalMoney(country, dollarsPerPoint)));
}

interface OrderedGood {
  id: unknown;
  quantity: number;
}

function countSteps(quantity: number, { fields }: Campaign): number {
  const steps = Math.floor(quantity / Number(fields[0]?.buy_qty));
  const maxSteps = Number(fields[4]?.maxAllowPoint ?? 0);
  return maxSteps > 0 ? Math.min(steps, maxSteps) : steps;
}

/** Counts each product separately, unless the campaign allows mixing them. */
function getCampaignPoints(campaign: Campaign, lines: readonly OrderedGood[]): number {
  const [condition] = campaign.conditions;
  const matched = lines.filter(({ id }) => {
    const good = findGood(id);
    if (!good) return false;
    return condition?.type === PromoConditionType.Brand
      ? condition.id === getBrandId(good.brand)
      : condition?.products?.includes(good.id);
  });
  const isMixed = condition?.type === PromoConditionType.Brand || campaign.fields[5]?.multi_list;
  const quantities = matched.map(({ quantity }) => quantity);
  const groups = isMixed ? [quantities.reduce((sum, quantity) => sum + quantity, 0)] : quantities;
  const steps = groups.reduce((sum, quantity) => sum + countSteps(quantity, campaign), 0);
  return steps * Number(campaign.fields[1]?.point);
}

/** Returns the additional points of an order from promotions. */
export function getPromotionPoints(
  lines: readonly OrderedGood[],
  offered: readonly Campaign[],
): number {
  return offered
    .filter(({ type }) => type === PromotionType.BxGyPoints)
    .reduce((sum, campaign) => sum + getCampaignPoints(campaign, lines), 0);
}
