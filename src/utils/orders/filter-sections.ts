import {
  FilterConst,
  type FilterElement,
  type FilterListItem,
  getCountryFlags,
  LoyaltyTypeOptionArr,
  type OrderTypeFlags,
  orderTypeOptionArrValue,
  readText,
  type SiteId,
  type Texts,
} from '#/constants';
import { changeArrayKeyValue, getArrayMatchedIndex } from '../lists';

/**
 * Creates the order history's section for the order type, or for the type of product if the history
 * shows invoices.
 */
export function getFilterTypeObj({
  siteId,
  translate,
  featureFlags,
  isNewDesignEnabled,
}: {
  siteId: SiteId;
  translate: Texts;
  featureFlags: OrderTypeFlags;
  isNewDesignEnabled: boolean;
}): FilterElement {
  const flags = getCountryFlags(siteId);
  const {
    showOfflineOrdersInVoice,
    removeOrderHistoryOnlineFilter,
    setDefaultOrderHistoryModeOnline,
  } = flags;
  const canChooseSeveral =
    showOfflineOrdersInVoice ||
    flags.isTurkey ||
    flags.allowAllOrderTypeHistoryFilter ||
    featureFlags.OrderHistory_Filter_ReturnOrders === true;
  const start = flags.isNotSelectedOrderTypeByDefault ? -1 : 0;
  return {
    type: canChooseSeveral ? FilterConst.Checkbox : FilterConst.Radio,
    feature: FilterConst.Filter,
    enabled: true,
    expanded: !isNewDesignEnabled,
    title: readText(
      translate,
      showOfflineOrdersInVoice ? 'product_category_type' : 'OrderHistory_order_type',
    ),
    chipTitle: '',
    chipCloseIcon: canChooseSeveral,
    list: orderTypeOptionArrValue({
      translate,
      featureFlags: {
        ...featureFlags,
        showOfflineOrdersInVoice,
        removeOrderHistoryOnlineFilter,
        setDefaultOrderHistoryModeOnline,
      },
      isNewDesignEnabled,
    }),
    defaultValue: start,
    selected: start,
    separator: false,
    boldTitle: false,
  };
}

/** The offers' section for those with and without a discount code. */
export function getLoyaltyFilterTypeObj(
  offersTexts: Texts,
  translate: Texts,
  selected: number,
): FilterElement {
  return {
    type: FilterConst.Checkbox,
    feature: FilterConst.Filter,
    enabled: true,
    expanded: true,
    title: readText(translate, 'Rewards_Catalogue_filter_type_category'),
    chipTitle: ' ',
    chipCloseIcon: true,
    list: LoyaltyTypeOptionArr(offersTexts),
    defaultValue: 0,
    selected,
    separator: false,
    boldTitle: false,
  };
}

interface SubBrandProduct {
  subBrand?: string;
  subBrandImageUrl?: string;
}

/** One row for each sub-brand, from products grouped by it. Not used by the app. */
export function createFilterType<ParentId>(
  groups: Readonly<Record<string, readonly SubBrandProduct[]>>,
  parentId: ParentId,
) {
  return Object.entries(groups).map(([id, [product]]) => ({
    parentId,
    id,
    title: product?.subBrand,
    imageUrl: product?.subBrandImageUrl,
    isSelected: false,
  }));
}

/** Selects the row with this value and deselects all others. Not used by the app. */
export function applyDefaultFilter<Row extends FilterListItem>(
  list: readonly Row[],
  value: unknown,
  key: keyof FilterListItem = 'filterType',
): Row[] {
  const selected = list.findIndex(({ isSelected }) => isSelected);
  const wanted = list.findIndex((row) => row[key] === value);
  if (selected === wanted) return [...list];
  return list.map((row, index) =>
    index === selected || index === wanted ? { ...row, isSelected: !row.isSelected } : row,
  );
}

/** The list with nothing selected. */
export function clearFilterArray<Row extends FilterListItem>(list: readonly Row[]): Row[] {
  const marks = ['isSelected', 'monthIsSelected'] as const;
  return marks.reduce<Row[]>(
    (rows, mark) => changeArrayKeyValue(rows, getArrayMatchedIndex(rows, true, mark), false, mark),
    [...list],
  );
}

export function clearFilterSelections<Section extends object>(sections: readonly Section[]) {
  return sections.map((section) => ({ ...section, selected: false as const }));
}
