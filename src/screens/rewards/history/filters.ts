import {
  FilterConst,
  type FilterElement,
  REWARDS_FILTER_TYPE,
  Sorting,
  SortType,
} from '#/constants';
import { fieldsOfCalendar } from '#/utils/orders/history-request';
import { applyfilterDate } from '#/utils/rewards';
import { getSortedByDate } from '#/utils/sorting';
import type { ClaimedReward } from '../claimed-reward';

type Rewards = readonly ClaimedReward[];

function sortRewards(rewards: Rewards, { list, selected }: FilterElement): Rewards {
  const order = list[Number(selected)];
  if (!order) return rewards;
  const isNewestFirst = order.sort === Sorting.DESC;
  return getSortedByDate(rewards, 'orderDate', isNewestFirst ? SortType.ZTOA : SortType.ATOZ);
}

function chooseDates(rewards: Rewards, calendar: FilterElement, today: number): Rewards {
  const { from, till } = fieldsOfCalendar(calendar, today);
  return applyfilterDate({ startDate: from, endDate: till, rangeSelection: true }, rewards);
}

const { DIGITALCOUPON, DIGITALPREORDER } = REWARDS_FILTER_TYPE;

function chooseKinds(rewards: Rewards, { list }: FilterElement): Rewards {
  const kinds = list.filter((row) => row.isSelected).map(({ filterType }) => String(filterType));
  if (kinds.length === 0) return rewards;
  // Coupons that are ordered in advance are also coupons.
  if (kinds.includes(DIGITALCOUPON)) kinds.push(DIGITALPREORDER);
  return rewards.filter(({ rewardType = '' }) => kinds.includes(rewardType));
}

const steps: Partial<
  Record<
    FilterElement['type'],
    (rewards: Rewards, section: FilterElement, today: number) => Rewards
  >
> = {
  [FilterConst.Radio]: sortRewards,
  [FilterConst.Calendar]: chooseDates,
  [FilterConst.Checkbox]: chooseKinds,
};

/** Returns the rewards that match the filter sheet, in the order that is selected there. */
export const filterRewards = (
  rewards: Rewards,
  sections: readonly FilterElement[],
  today: number,
): Rewards =>
  sections
    .filter(({ enabled }) => enabled)
    .reduce((left, section) => steps[section.type]?.(left, section, today) ?? left, rewards);
