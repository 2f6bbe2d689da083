import { compareWithLimit, type RedemptionLimit } from '#/domain/pricing/rewards';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '#/utils/texts';

export interface RedemptionCheck {
  isAllowed: boolean;
  /** How much a store has to order before it can have the reward. */
  description: string;
}

/** The limit of what a store may redeem in words. Nothing comes back where there is none. */
export function checkRedemption(
  points: number,
  limit: RedemptionLimit,
  texts: Pick<TranslationResult['RewardsViewTranslation'], 'Rewards_Catalogue_Block_Factor'>,
): RedemptionCheck | undefined {
  const check = compareWithLimit(points, limit);
  if (!check) return undefined;
  const { isAllowed, missingOrders, percent } = check;
  const values = { amount: missingOrders.toFixed(2), percent };
  const description = getMessageFromTemplate(texts.Rewards_Catalogue_Block_Factor, values);
  return { isAllowed, description };
}
