import type { FilterElement, FilterListItem } from './filter-sheet';
import { FilterConst } from './filters';
import { ProductCatalogueType, type SortDirection, Sorting } from './sorting';
import { readText, type TextName, type Texts } from './texts';

/**
 * Creates a function that returns the titles of a list's two sort directions, the default one
 * first.
 */
function directionTitles<Direction extends string>(names: Record<Direction, TextName>) {
  return (texts: Texts): Record<Direction, string> => {
    const entries = Object.entries<TextName>(names);
    return Object.fromEntries(entries.map(([key, name]) => [key, readText(texts, name)])) as Record<
      Direction,
      string
    >;
  };
}

export const REWARDS_CATALOGUE_SORT_TYPE = directionTitles({
  BY_VALUE_ASC: 'Rewards_Catalogue_By_Asc',
  BY_VALUE_DESC: 'Rewards_Catalogue_By_Desc',
});

export const Loyalty_Sort_Type = directionTitles({
  BY_VALUE_ASC: 'offers_sort_ascending',
  BY_VALUE_DESC: 'offers_sort_descending',
});

export const REWARDS_SORT_TYPE = directionTitles({
  NEWEST_TO_OLDEST: 'YourRewardsView_newest_to_oldest',
  OLDEST_TO_NEWEST: 'YourRewardsView_oldest_to_newest',
});

export const POINTS_SORT_TYPE = directionTitles({
  NEW_TO_OLD: 'YourPointsView_new_to_old',
  OLD_TO_NEW: 'YourPointsView_old_to_new',
});

/** Not used by the app. */
export const REWARDS_SORT_TYPE_NEW_DESIGN = POINTS_SORT_TYPE;

export const ORDER_SORT_TYPE = directionTitles({
  NEWEST_TO_OLDEST: 'EasyOrders_newest_to_oldest',
  OLDEST_TO_NEWEST: 'EasyOrders_oldest_to_newest',
});

export const SORT_TYPE = directionTitles({
  NEWEST_TO_OLDEST: 'NotificationScreen_SortBy_NewestToOldest',
  OLDEST_TO_NEWEST: 'NotificationScreen_SortBy_OldestToNewest',
});

export const SORT_TYPE_Your_ORDERS = REWARDS_SORT_TYPE;

interface Direction {
  sort?: SortDirection;
  chipLabel?: TextName;
  desc?: TextName;
}

function sortOptions(
  titles: (texts: Texts) => Record<string, string>,
  directions: readonly [Direction, Direction],
  hasIds = false,
) {
  return (texts: Texts): FilterListItem[] => {
    const labels = Object.values(titles(texts));
    return directions.map(({ sort, chipLabel, desc }, index) => ({
      ...(hasIds && { id: index + 1 }),
      sequence: index + 1,
      title: labels[index] ?? '',
      sortType: labels[index],
      ...(sort && { sort }),
      ...(chipLabel && { chipLabel: readText(texts, chipLabel) }),
      ...(desc && { desc: readText(texts, desc) }),
    }));
  };
}

const newestProducts = {
  chipLabel: 'EasyOrders_newest_to_oldest_chip',
  desc: 'EasyOrders_newests_products_will_appear_at_top',
} as const;
const oldestProducts = {
  chipLabel: 'EasyOrders_oldest_to_newest_chip',
  desc: 'EasyOrders_oldest_products_will_appear_at_top',
} as const;

/** Not used by the app. */
export const OffersSortOptionArr = sortOptions(
  Loyalty_Sort_Type,
  [
    { ...newestProducts, sort: Sorting.ASC },
    { ...oldestProducts, sort: Sorting.DESC },
  ],
  true,
);

/** For the catalogue of rewards, by points. */
export const RewardsCatalogueSortArr = sortOptions(REWARDS_CATALOGUE_SORT_TYPE, [
  {
    chipLabel: 'Rewards_Catalogue_filter_sortBy_value_asc',
    desc: 'Rewards_Catalogue_Less_Points_Top',
  },
  {
    chipLabel: 'Rewards_Catalogue_filter_sortBy_value_desc',
    desc: 'Rewards_Catalogue_more_Points_Top',
  },
]);

/** For claimed rewards and points in the classic design. */
export const SortOptionArr = sortOptions(REWARDS_SORT_TYPE, [
  { sort: Sorting.DESC, desc: 'YourRewardsView_newests_points_will_appear_at_top' },
  { sort: Sorting.ASC, desc: 'YourRewardsView_oldest_points_will_appear_at_top' },
]);

/** For the same lists in the new design, and for notifications. */
export const SortPointsOptionArr = sortOptions(POINTS_SORT_TYPE, [
  { sort: Sorting.DESC, desc: 'YourRewardsView_newests_will_appear_at_top' },
  { sort: Sorting.ASC, desc: 'YourRewardsView_oldest_will_appear_at_bottom' },
]);

export const OrderSortOptionArr = sortOptions(
  ORDER_SORT_TYPE,
  [
    { ...newestProducts, sort: Sorting.DESC },
    { ...oldestProducts, sort: Sorting.ASC },
  ],
  true,
);

/** Without descriptions. Not used by the app. */
export const SortOptionArrWithoutDesc = sortOptions(
  SORT_TYPE,
  [
    { sort: Sorting.DESC, chipLabel: newestProducts.chipLabel },
    { sort: Sorting.ASC, chipLabel: oldestProducts.chipLabel },
  ],
  true,
);

/** Not used by the app. */
export const SortOptionArrOrders = sortOptions(SORT_TYPE_Your_ORDERS, [
  { sort: Sorting.DESC, desc: 'OrderHistory_DrpDwn_DBD_Desc' },
  { sort: Sorting.ASC, desc: 'OrderHistory_DrpDwn_ABD_Desc' },
]);

/**
 * How the basket and the browse page can be sorted, which `applySortBy` does. Other lists of products
 * have `SortOptionAttributes`. `isPriceOffered` is false for stores that see no prices.
 */
export function SortProductCatalogueOptionArr(
  texts: Texts,
  isPriceOffered = true,
): FilterListItem[] {
  const { RELEVANCE, PRICE, SIZE } = ProductCatalogueType;
  const options = [
    ['ProductCatalogue_SortBy_Relevance', RELEVANCE, Sorting.ASC],
    ['ProductCatalogue_SortBy_PriceLowToHigh', PRICE, Sorting.ASC],
    ['ProductCatalogue_SortBy_PriceHighToLow', PRICE, Sorting.DESC],
    ['ProductCatalogue_SortBy_SizeLowToHigh', SIZE, Sorting.ASC],
    ['ProductCatalogue_SortBy_SizeHighToLow', SIZE, Sorting.DESC],
  ] as const;
  return options.map(([title, sortType, sort], sequence) => ({
    sequence,
    title: readText(texts, title),
    sortType,
    sort,
    visible: sortType !== PRICE || isPriceOffered,
  }));
}

/** Returns the options for sorting the catalogue as the only section of their sheet. */
export function ProductCatalogueFilterList(texts: Texts, isPriceOffered = true): FilterElement[] {
  const options = SortProductCatalogueOptionArr(texts, isPriceOffered).filter(
    ({ visible }) => visible,
  );
  return [
    {
      type: FilterConst.Radio,
      feature: FilterConst.Sort,
      enabled: true,
      expanded: true,
      title: readText(texts, 'Sort_by'),
      list: options.map((option, sequence) => ({ ...option, sequence })),
      selected: 0,
    },
  ];
}
