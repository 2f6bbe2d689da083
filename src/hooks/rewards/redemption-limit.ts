import { compareWithLimit, type RedemptionTerms } from '#/domain/pricing/rewards';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '#/utils/texts';

interface RedemptionCheck {
  isAllowed: boolean;
  /** Says how much the store has to order before it can redeem the reward. */
  description: string;
}

/** Describes the store's redemption limit; undefined if there is none. */
export function checkRedemption(
  points: number,
  limit: RedemptionTerms,
  texts: Pick<TranslationResult['RewardsViewTranslation'], 'Rewards_Catalogue_Block_Factor'>,
): RedemptionCheck | undefined {
  const check = compareWithLimit(points, limit);
  if (!check) return undefined;
  const { isAllowed, missingOrders, percent } = check;
  const values = { amount: missingOrders.toFixed(2), percent };
  const description = getMessageFromTemplate(texts.Rewards_Catalogue_Block_Factor, values);
  return { isAllowed, description };
}
