import type { RewardEntry } from '#/api/endpoints/rewards';

const common = {
  rewardType: 'Loyalty',
  points: 1,
  value: 0,
  inStock: false,
  taxRate: 0,
  inventory: 1,
  quota: 0,
  isUnlimitedInventory: true,
};

/** One offer of each kind, for developing without a server. */
export const sampleOffers: RewardEntry[] = [
  {
    ...common,
    id: 1,
    productId: '100001',
    rewardCode: '100001',
    title: { en: 'Offer with a code', tr: 'Kodlu fırsat' },
    isCouponBasedLoyaltyReward: true,
    loyaltyUrl: 'https://example.com/offers/1',
  },
  {
    ...common,
    id: 2,
    productId: '100002',
    rewardCode: '100002',
    isCouponBasedLoyaltyReward: false,
    loyaltyUrl: 'https://example.com/offers/2',
  },
];
