import type { RewardLineRecord } from '#/types/rewards';
import {
  CreateRewardOrder,
  GetCashRewardTotal,
  GetCheckoutRewardPoints,
  GetPointsWithTopUpDisplay,
} from './reward-orders';

const createBag = (): RewardLineRecord[] => [
  { id: 'c', points: 30, quantity: 1 },
  { id: 'a', points: 100, quantity: 2, taxRate: 15 },
  { id: 'b', points: 50, quantity: 1, taxRate: 5 },
];

const topUp = {
  enabled: true,
  pointsPerCurrencyUnit: 0.1,
  currencyType: 'tr-TR',
  currencyCode: 'TRY',
  pointsLabel: 'points',
};

describe('a reward bag', () => {
  it('spends points on the rewards with the highest tax first, and cash on the rest', () => {
    const bag = createBag();
    expect(GetCheckoutRewardPoints(bag, topUp, 220)).toMatchObject({
      points: 220,
      totalTopUpAmount: 6.15,
    });
    expect(bag).toMatchObject([
      { id: 'a', topUpPoints: 200 },
      { id: 'b', topUpPoints: 20, topUpTax: 0.15, topUpAmount: 3.15, topUpAmountWithoutTax: 3 },
      { id: 'c', topUpPoints: 0, topUpAmount: 3 },
    ]);
    expect(bag[0]).not.toHaveProperty('topUpAmount');
    // With more points the cash amounts are removed again.
    expect(GetCheckoutRewardPoints(bag, topUp, 280)).toMatchObject({ totalTopUpAmount: 0 });
    expect(bag.some((reward) => 'topUpAmount' in reward)).toBe(false);
  });

  it("needs all its points if cash isn't accepted", () => {
    const bag = createBag();
    const checkout = GetCheckoutRewardPoints(bag, { ...topUp, enabled: false }, 10);
    expect(checkout).toMatchObject({ points: 280, totalTopUpAmount: 0 });
    expect(bag[0]).toMatchObject({ totalPointDisplay: '200 points' });
    expect(GetCheckoutRewardPoints([], topUp, 10).totalAmountDisplay).toBe('');
  });

  it('shows both points and cash only if neither is 0', () => {
    const show = (points: number, amount: number) =>
      GetPointsWithTopUpDisplay(points, amount, 'tr-TR', 'TRY', 'points');
    expect(show(20, 5)).toContain(' + ');
    expect([show(0, 5), show(20, 0)].some((text) => text.includes('+'))).toBe(false);
  });

  it('adds up the value of its cash rewards', () => {
    const cash = { id: 1, points: 0, quantity: 2, value: 10, rewardType: 'Cash' };
    expect(GetCashRewardTotal([cash, { ...cash, rewardType: 'product' }])).toBe(20);
  });
});

describe('a reward order', () => {
  it("doesn't change the bag", () => {
    const bag = createBag();
    const [order] = CreateRewardOrder(bag, 'v', null, topUp, 220);
    expect(bag).toEqual(createBag());
    expect(order).toMatchObject({
      orderType: 'REWARDS',
      totalPoints: 280,
      cartItems: [{ id: 'c' }, { id: 'a', totalPoints: 200 }, { id: 'b' }],
      vendorId: 'v',
      isResereved: true,
      pointDeduction: 220,
      topUpPaymentAmount: '6.15',
    });
    expect(order).not.toHaveProperty('soldTo');
  });

  it('claims an offer that costs no points', () => {
    const [order] = CreateRewardOrder([{ id: 'offer', quantity: 1, points: 0 }]);
    expect(Object.keys(order)).toEqual([
      'orderType',
      'orderDate',
      'totalPoints',
      'browserCart',
      'cartItems',
      'rewardPointConfigType',
    ]);
    expect(order.cartItems[0]).not.toHaveProperty('totalPoints');
  });
});
