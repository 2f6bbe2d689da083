import type { RewardQuery } from '#/api/endpoints/rewards';
import { FilterConst, type FilterElement, REWARDS_FILTER_TYPE, Sorting } from '#/constants';

export type RewardsCatalogueRequest = Required<
  Pick<RewardQuery, 'onlyInStock' | 'order' | 'rewardType'>
>;

export const createDefaultRequest = (): RewardsCatalogueRequest => ({
  rewardType: REWARDS_FILTER_TYPE.ALL,
  order: Sorting.ASC,
  onlyInStock: false,
});

const orders = [Sorting.ASC, Sorting.DESC];

const getSelected = ({ list }: FilterElement) => list.filter(({ isSelected }) => isSelected);

/** What each kind of section says about the rewards that are asked for. */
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

export const isSameRequest = (a: RewardsCatalogueRequest, b: RewardsCatalogueRequest) =>
  JSON.stringify(a) === JSON.stringify(b);

/** How many filters a request has. Its order is none. */
export function calculateTotalActiveFilters({
  rewardType,
  onlyInStock,
}: RewardsCatalogueRequest): number {
  const kinds = rewardType === REWARDS_FILTER_TYPE.ALL ? 0 : rewardType.split(',').length;
  return kinds + Number(onlyInStock);
}
