import { readText, SortingScreenType, SortType, type Texts } from '#/constants';
import { placesOrders } from '#/utils/stores';

const priceOrders: readonly string[] = [SortType.LOWHIGH, SortType.HIGHLOW];

/**
 * How lists of products can be sorted, which `GetSortedProducts` does. The basket and the browse page
 * have `SortProductCatalogueOptionArr`.
 */
export function SortOptionAttributes(texts: Texts) {
  const text = (name: Parameters<typeof readText>[1]) => readText(texts, name);

  const getSortOptionAttributes = (storeType?: string | null, screenType?: string) => {
    const isFavourites = screenType === SortingScreenType.YOURFAVOURITES;
    const options = [
      {
        sequence: 1,
        sortType: SortType.RELEVANCE,
        selectedVal: text('Sort_opt_relevance'),
        title: text('Sort_relevance_title'),
        desc: text(isFavourites ? 'Sort_relevance_desc_favourites' : 'Sort_relevance_desc'),
      },
      {
        sequence: 2,
        sortType: SortType.LOWHIGH,
        selectedVal: text('Sort_opt_lowhigh'),
        title: text('Sort_price_low_to_high_title'),
        desc: text('Sort_price_low_to_high_desc'),
      },
      {
        sequence: 3,
        sortType: SortType.HIGHLOW,
        selectedVal: text('Sort_opt_highlow'),
        title: text('Sort_price_high_to_low_title'),
        desc: text('Sort_price_high_to_low_desc'),
      },
      {
        sequence: 4,
        sortType: SortType.ATOZ,
        selectedVal: text('Sorted_alphabets'),
        title: text('Sort_alpha_title'),
        desc: text('Sort_alpha_desc'),
      },
      {
        sequence: 5,
        sortType: SortType.ZTOA,
        selectedVal: text('Sorted_alphabets_reverse'),
        title: text('Sort_alpha_reverse_title'),
        desc: text('Sort_alpha_reverse_desc'),
      },
    ];
    // Stores that only collect points see no prices.
    const seesPrices = !storeType || placesOrders(storeType);
    return options.filter(({ sortType }) => seesPrices || !priceOrders.includes(sortType));
  };

  return {
    getSortOptionAttributes,
    orderHistorySortArray: () => [
      { label: text('OrderHistory_DrpDwn_ABD'), value: 1, sortType: SortType.ATOZ },
      { label: text('OrderHistory_DrpDwn_DBD'), value: 2, sortType: SortType.ZTOA },
    ],
  };
}

export type ProductSortOption = ReturnType<
  ReturnType<typeof SortOptionAttributes>['getSortOptionAttributes']
>[number];
