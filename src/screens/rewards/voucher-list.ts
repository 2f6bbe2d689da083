import { isExpired } from '#/domain/pricing/vouchers';
import type { RedeemedReward } from '#/types/rewards';

const lastMoment = ({ rewardExpirationDate: date }: RedeemedReward) =>
  (date && Date.parse(date)) || 0;

/** Sorts vouchers by expiry, with sold-out ones last. */
export const sortProducts = (vouchers: readonly RedeemedReward[] = []): RedeemedReward[] =>
  [...vouchers].sort(
    (a, b) =>
      Number(a.outStock === true) - Number(b.outStock === true) || lastMoment(a) - lastMoment(b),
  );

/** The vouchers that can still be used. */
export const listVouchers = (vouchers?: readonly RedeemedReward[]): RedeemedReward[] =>
  sortProducts(vouchers).filter((voucher) => !isExpired(voucher));
