import type { TranslationResult } from '#/i18n/translation';
import type { RewardState } from '#/state/reward/reducer';
import { divide, multiply, readNumber, readPositive, subtract } from '#/utils/decimals';
import { getMessageFromTemplate } from '#/utils/texts';

type Limit = Pick<
  RewardState,
  'maxRedeemableCurrency' | 'maxRedeemableRewardPercent' | 'pointsPerCurrencyUnit'
>;

export interface RedemptionCheck {
  isAllowed: boolean;
  /** How much a store has to order before it can have the reward. */
  description: string;
}

/**
 * A store may take a share of what it orders in rewards. Nothing comes back where there is no such
 * limit, or no figures to test it by.
 */
export function checkRedemption(
  points: number,
  { maxRedeemableCurrency, maxRedeemableRewardPercent, pointsPerCurrencyUnit }: Limit,
  texts: Pick<TranslationResult['RewardsViewTranslation'], 'Rewards_Catalogue_Block_Factor'>,
): RedemptionCheck | undefined {
  const percent = readPositive(maxRedeemableRewardPercent);
  const factor = readPositive(pointsPerCurrencyUnit);
  if (percent === 0 || factor === 0 || maxRedeemableCurrency === undefined) return undefined;
  const limit = readNumber(maxRedeemableCurrency);
  const value = divide(points, factor);
  const amount = divide(multiply(subtract(value, limit), 100), percent);
  return {
    isAllowed: value <= limit,
    description: getMessageFromTemplate(texts.Rewards_Catalogue_Block_Factor, {
      amount: amount.toFixed(2),
      percent,
    }),
  };
}
