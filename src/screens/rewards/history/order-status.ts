import { RewardStatus, RewardsType } from '#/constants';
import type { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { TranslationResult } from '#/i18n/translation';
import { parseDay } from '#/utils/dates/parse-date';
import type { ClaimedReward } from '../claimed-reward';

type Switches = ReturnType<typeof useLocalFeatureFlag>;
type Status = (typeof RewardStatus)[keyof typeof RewardStatus];

const isStatus = (text: string | undefined, status: Status) =>
  text?.toLowerCase() === status.toLowerCase();

/** Whole days; nothing for a reward that lasts. */
const countDaysLeft = ({ rewardExpirationDate }: ClaimedReward, today: number) =>
  parseDay(rewardExpirationDate)?.diff(today, 'day');

export const isProduct = ({ rewardType }: ClaimedReward): boolean =>
  rewardType?.toLowerCase() === RewardsType.Product;

/** Days before its last one in which a free product is said to expire soon. */
const soon = 30;

/** Whether a free product has expired, or does so soon. */
export function getRewardExpireStatus(
  reward: ClaimedReward,
  { rewardItemStatusExpiredAsCanceled, rewardItemStatusRedeemedAsExpiresSoon }: Switches,
  today: number,
): Status | undefined {
  const { rewardStatus } = reward;
  const gone = rewardItemStatusExpiredAsCanceled ? RewardStatus.Cancelled : RewardStatus.Expired;
  if (isStatus(rewardStatus, RewardStatus.Expired)) return gone;
  if (!isStatus(rewardStatus, RewardStatus.Redeemed)) return undefined;
  if (rewardItemStatusRedeemedAsExpiresSoon) return RewardStatus.ExpiredSoon;
  const daysLeft = countDaysLeft(reward, today) ?? Number.POSITIVE_INFINITY;
  if (daysLeft < 0) return gone;
  return daysLeft <= soon ? RewardStatus.ExpiredSoon : undefined;
}

/** Where a free product stands, in words. */
export function getProductStatusText(
  { rewardStatus }: ClaimedReward,
  expiry: Status | undefined,
  texts: TranslationResult['Translate'],
): string {
  const words: [Status, string][] = [
    [RewardStatus.Used, texts.RewardProductsCatalogue_reward_product_status_used],
    [RewardStatus.Redeemed, texts.RewardProductsCatalogue_reward_product_status_redeemed],
    [RewardStatus.Expired, texts.RewardProductsCatalogue_reward_products_status_expired],
    [RewardStatus.ExpiredSoon, texts.RewardProductsCatalogue_reward_products_status_expires_soon],
    [RewardStatus.Delivered, texts.RewardProductsCatalogue_reward_products_status_delivered],
    [RewardStatus.Cancelled, texts.RewardProductsCatalogue_reward_products_status_cancelled],
  ];
  return words.find(([status]) => isStatus(expiry ?? rewardStatus, status))?.[1] ?? '';
}

/** Days before its last one in which a reward is said to expire soon. */
const verySoon = 8;

/** What countries say of a reward order in a word and a colour of its own. */
export function getOrderNotice(
  reward: ClaimedReward,
  switches: Switches,
  today: number,
): 'cancelled' | 'expired' | 'expiresSoon' | 'expiresOn' | undefined {
  const { originalOrderStatus: status } = reward;
  const isCancelled =
    status === RewardStatus.Cancelled ||
    (status === RewardStatus.NotDelivered && switches.rewardItemStatusNotDeliveredAsCancelled);
  if (isCancelled && switches.showCancelledRewardOrderStatusInRed) return 'cancelled';
  if (status === RewardStatus.Expired && switches.showExpiredRewardOrderStatusInRed) {
    return 'expired';
  }
  const daysLeft = countDaysLeft(reward, today) ?? -1;
  const isRedeemed = status === RewardStatus.Redeemed;
  const isOpen = isRedeemed || status === RewardStatus.ExpiredSoon;
  if (isOpen && daysLeft >= 0 && daysLeft < verySoon) {
    return switches.rewardItemStatusRedeemedAsExpiresSoon ? 'expiresSoon' : undefined;
  }
  const isLasting = isRedeemed && daysLeft >= verySoon;
  return isLasting && switches.rewardItemStatusRedeemedAsExpiresOn ? 'expiresOn' : undefined;
}
