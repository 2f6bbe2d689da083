import { act, fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getRewardFormattedData, type RewardItem } from '#/domain/pricing/rewards';
import { renderHookInApp, renderInApp } from '#/testing/render';
import { createTestStore } from '#/testing/store';
import { RedemptionBlock } from './RedemptionBlock';
import { useRewardProof } from './RewardProofView';
import { useRewardDetailView } from './use-reward-detail-view';
import { useRewardPage } from './use-reward-page';

const createReward = (id: number, more: Partial<RewardItem> = {}): RewardItem => ({
  ...getRewardFormattedData({ id, points: 100, inStock: true, rewardType: 'Product' }),
  ...more,
});

/** Presses the button of each reward in turn, and returns the content of the bag. */
function fill(points: number, ...rewards: RewardItem[]) {
  const store = createTestStore({ user: { userRewardPoints: points } });
  const presses = rewards.map((rewardItem) => {
    const { result } = renderHookInApp(useRewardDetailView, store, { rewardItem });
    const { isAddDisabled } = result.current;
    act(() => {
      result.current.handleAddToBag();
      // On a slow phone a second press can come before the bag covers the button.
      result.current.handleAddToBag();
    });
    const isOpen = store.getState().reward.visibleBottomSheet;
    if (isOpen) act(() => result.current.toggleBag());
    return { isAddDisabled, isOpen };
  });
  const { rewardsData } = store.getState().rewardCart;
  return { presses, bag: rewardsData.map(({ id, quantity }) => [id, quantity]) };
}

const ready = { isAddDisabled: false, isOpen: true };
const bonus = createReward(9, { rewardType: 'bonus product', points: 0 });

test.each<[string, number, RewardItem[], unknown]>([
  [
    'a reward for exactly the points, then another one',
    100,
    [createReward(1), createReward(2)],
    { presses: [ready, ready], bag: [[1, 1]] },
  ],
  ['one reward twice', 400, [createReward(1), createReward(1)], { bag: [[1, 2]] }],
  ['a bonus twice', 400, [bonus, bonus], { presses: [ready, ready], bag: [[9, 1]] }],
  [
    'a bonus before and after others',
    400,
    [bonus, createReward(1), createReward(2)],
    {
      presses: [ready, ready, ready],
      bag: [
        [9, 1],
        [1, 1],
        [2, 1],
      ],
    },
  ],
])('adding %s', (_name, points, rewards, expected) => {
  expect(fill(points, ...rewards)).toMatchObject(expected as object);
});

test.each<[string, number, RewardItem[]]>([
  ['too expensive', 99, [createReward(1)]],
  ['sold out', 400, [createReward(1, { inStock: false })]],
  ['of another kind than the bag', 400, [createReward(1), createReward(2, { rewardType: 'cash' })]],
])('a reward that is %s cannot be added to the bag', (_name, points, rewards) => {
  expect(fill(points, ...rewards).presses.at(-1)?.isAddDisabled).toBe(true);
});

test('a store with ten unused vouchers cannot order another one, but other rewards', () => {
  const store = createTestStore({
    user: { userRewardPoints: 400 },
    reward: { unusedTrevalovouchers: 10 },
  });
  const isDisabled = (rewardType: string) => {
    const rewardItem = createReward(1, { rewardType });
    return renderHookInApp(useRewardDetailView, store, { rewardItem }).result.current.isAddDisabled;
  };
  expect(['Trevalo Voucher', 'Product'].map(isDisabled)).toEqual([true, false]);
});

test('points for a reward in the bag are missing for others, but not for that one', () => {
  const store = createTestStore({ user: { userRewardPoints: 100 } });
  const open = (rewardItem: RewardItem) =>
    renderHookInApp(useRewardDetailView, store, { rewardItem }).result;
  const chosen = open(createReward(1));
  act(() => chosen.current.handleAddToBag());
  expect(chosen.current.isShortOfPoints).toBe(false);
  expect(open(createReward(2)).current.isShortOfPoints).toBe(true);
});

test.each<[string, number, RewardItem, object]>([
  ['for exactly what the bag leaves', 200, createReward(2), { bag: 2 }],
  ['for one point more', 199, createReward(2), { bag: 1, showEarnRewardsPopUp: true }],
  ['of another kind', 400, createReward(2, { rewardType: 'cash' }), { isKindNoticeShown: true }],
  ['that joins any kind', 400, bonus, { bag: 2 }],
])('the classic page of a reward %s', (_name, userRewardPoints, reward, expected) => {
  const store = createTestStore({ user: { userRewardPoints } });
  const press = (item: RewardItem) => {
    const { result } = renderHookInApp(useRewardProof, store, item);
    act(() => result.current.handleAddToBag());
    if (store.getState().reward.visibleBottomSheet) act(() => result.current.toggleBag());
    return result.current;
  };
  press(createReward(1));
  const { redemption, isKindNoticeShown } = press(reward);
  const { showEarnRewardsPopUp } = redemption;
  const bag = store.getState().rewardCart.rewardsData.length;
  expect({ bag, isKindNoticeShown, showEarnRewardsPopUp }).toEqual({
    bag: 1,
    isKindNoticeShown: false,
    showEarnRewardsPopUp: false,
    ...expected,
  });
});

function PageWithLimit() {
  const { addToBag, redemption } = useRewardPage(createReward(1));
  return (
    <>
      <Text onPress={addToBag}>Add</Text>
      <RedemptionBlock {...redemption} />
    </>
  );
}

test('rewards above a share of the store’s orders cannot be added to the bag, and the page says why', async () => {
  const { getState } = renderInApp(<PageWithLimit />, {
    user: { userRewardPoints: 400 },
    reward: {
      maxRedeemableCurrency: 150,
      maxRedeemableRewardPercent: 10,
      pointsPerCurrencyUnit: 1,
    },
  });
  fireEvent.press(screen.getByText('Add'));
  fireEvent.press(screen.getByText('Add'));
  expect(await screen.findByText(/^Order for 500.00 more/)).toBeOnTheScreen();
  expect(getState().rewardCart.rewardsCount).toBe(1);
  fireEvent.press(screen.getByText('Back to rewards'));
  await waitForElementToBeRemoved(() => screen.queryByText(/^Order for/));
});
