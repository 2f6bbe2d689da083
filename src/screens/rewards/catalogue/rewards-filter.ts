import type { RewardQuery } from '#/api/endpoints/rewards';
import {
  allRewardsQuery,
  FilterConst,
  type FilterElement,
  REWARDS_FILTER_TYPE,
  Sorting,
} from '#/constants';

export type RewardsCatalogueRequest = Required<
  Pick<RewardQuery, 'onlyInStock' | 'order' | 'rewardType'>
>;

export const createDefaultRequest = (): RewardsCatalogueRequest => ({ ...allRewardsQuery });

const orders = [Sorting.ASC, Sorting.DESC];

const getSelected = ({ list }: FilterElement) => list.filter(({ isSelected }) => isSelected);

/** Return the parameters of the request that follow from each kind of section. */
const rules: Partial<
  Record<FilterElement['type'], (section: FilterElement) => Partial<RewardsCatalogueRequest>>
> = {
  [FilterConst.Checkbox]: (section) => ({
    rewardType:
      getSelected(section)
        .map(({ id }) => id)
        .join(',') || REWARDS_FILTER_TYPE.ALL,
  }),
  [FilterConst.Radio]: ({ selected }) => ({ order: orders[Number(selected)] ?? Sorting.ASC }),
  [FilterConst.SwitchButton]: (section) => ({ onlyInStock: getSelected(section).length > 0 }),
};

export function createRequest(sections: readonly FilterElement[]): RewardsCatalogueRequest {
  const parts = sections
    .filter(({ enabled }) => enabled)
    .map((section) => rules[section.type]?.(section));
  return Object.assign(createDefaultRequest(), ...parts);
}

export const isSameRequest = (a: RewardQuery, b: RewardQuery) =>
  a.rewardType === b.rewardType && a.order === b.order && a.onlyInStock === b.onlyInStock;

/** Returns the number of filters in a request. The sort order isn't one. */
export function calculateTotalActiveFilters({
  rewardType,
  onlyInStock,
}: RewardsCatalogueRequest): number {
  const kinds = rewardType === REWARDS_FILTER_TYPE.ALL ? 0 : rewardType.split(',').length;
  return kinds + Number(onlyInStock);
}
