import { RewardStatus, RewardsType } from '#/constants';
import type { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { TranslationResult } from '#/i18n/translation';
import { parseDay } from '#/utils/dates/parse-date';
import type { ClaimedReward } from '../claimed-reward';

type Flags = ReturnType<typeof useLocalFeatureFlag>;
type Status = (typeof RewardStatus)[keyof typeof RewardStatus];

const isStatus = (text: string | undefined, status: Status) =>
  text?.toLowerCase() === status.toLowerCase();

/** Returns the number of whole days left; undefined for a reward that doesn't expire. */
const countDaysLeft = ({ rewardExpirationDate }: ClaimedReward, today: number) =>
  parseDay(rewardExpirationDate)?.diff(today, 'day');

export const isProduct = ({ rewardType }: ClaimedReward): boolean =>
  rewardType?.toLowerCase() === RewardsType.Product;

/** Number of days before the last one in which a free product counts as expiring soon. */
const productSoonDays = 30;

/** Returns a status if a free product has expired, or will soon. */
export function getRewardExpireStatus(
  reward: ClaimedReward,
  { rewardItemStatusExpiredAsCanceled, rewardItemStatusRedeemedAsExpiresSoon }: Flags,
  today: number,
): Status | undefined {
  const { rewardStatus } = reward;
  const expiredStatus = rewardItemStatusExpiredAsCanceled
    ? RewardStatus.Cancelled
    : RewardStatus.Expired;
  if (isStatus(rewardStatus, RewardStatus.Expired)) return expiredStatus;
  if (!isStatus(rewardStatus, RewardStatus.Redeemed)) return undefined;
  if (rewardItemStatusRedeemedAsExpiresSoon) return RewardStatus.ExpiredSoon;
  const daysLeft = countDaysLeft(reward, today) ?? Number.POSITIVE_INFINITY;
  if (daysLeft < 0) return expiredStatus;
  return daysLeft <= productSoonDays ? RewardStatus.ExpiredSoon : undefined;
}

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

/** Number of days before the last one in which other rewards count as expiring soon. */
const rewardSoonDays = 8;

/** Returns the type of notice about a reward order, which depends on the country. */
export function getOrderNotice(
  reward: ClaimedReward,
  flags: Flags,
  today: number,
): 'cancelled' | 'expired' | 'expiresSoon' | 'expiresOn' | undefined {
  const { originalOrderStatus: status } = reward;
  const isCancelled =
    status === RewardStatus.Cancelled ||
    (status === RewardStatus.NotDelivered && flags.rewardItemStatusNotDeliveredAsCancelled);
  if (isCancelled && flags.showCancelledRewardOrderStatusInRed) return 'cancelled';
  if (status === RewardStatus.Expired && flags.showExpiredRewardOrderStatusInRed) {
    return 'expired';
  }
  const daysLeft = countDaysLeft(reward, today) ?? -1;
  const isRedeemed = status === RewardStatus.Redeemed;
  const isOpen = isRedeemed || status === RewardStatus.ExpiredSoon;
  if (isOpen && daysLeft >= 0 && daysLeft < rewardSoonDays) {
    return flags.rewardItemStatusRedeemedAsExpiresSoon ? 'expiresSoon' : undefined;
  }
  const isLasting = isRedeemed && daysLeft >= rewardSoonDays;
  return isLasting && flags.rewardItemStatusRedeemedAsExpiresOn ? 'expiresOn' : undefined;
}
