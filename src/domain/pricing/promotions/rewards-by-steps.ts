import { divide, multiply, toPositiveNumber } from '#/utils/decimals';
import { keep } from '../look-ups';
import type { PromotionRuleRecord } from '../types';

/** How many times the threshold was bought. Rules without a threshold give nothing. */
export function countSteps(bought: number, threshold: unknown): number {
  const needed = toPositiveNumber(threshold);
  return needed === 0 ? 0 : Math.floor(divide(bought, needed));
}

/** What the steps earn, up to the rule's cap. A cap of 0 is none. */
export function getReward(steps: number, reward: unknown, cap: unknown): number {
  const earned = multiply(steps, toPositiveNumber(reward));
  return Math.min(earned, toPositiveNumber(cap) || earned);
}

/** The rules of one kind, in the server's order. */
export function getRulesOfKind(
  rules: readonly PromotionRuleRecord[],
  type: string,
): readonly PromotionRuleRecord[] {
  return keep(rules, `rules of ${type}`, () =>
    rules.filter(({ actions }) => actions?.[0]?.type === type),
  );
}
