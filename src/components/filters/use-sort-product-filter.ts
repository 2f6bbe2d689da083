import { useState } from 'react';
import { ProductCatalogueFilterList, ProductCatalogueType } from '#/constants';
import { useLanguage } from '#/hooks/language/use-language';
import type { FilterUpdate } from '#/hooks/ui/multi-filter';
import { useTranslate } from '#/i18n/use-translate';
import type { AppliedSort } from '#/utils/sorting';

export interface SortProductFilterInputs {
  /** Also receives the index of the selected order in the list. */
  setAppliedFilters?: (applied: { sortBy: AppliedSort & { selected: number } }) => void;
}

/**
 * Keeps the selection in the sort sheet of a product list, also when the user closes the sheet
 * without applying it.
 */
export function useSortProductFilter({ setAppliedFilters }: SortProductFilterInputs) {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const [showSortFilter, setShowSortFilter] = useState(false);
  const [choice, setChoice] = useState({ selected: 0, language: currentLanguageCode });
  const choose = (position: number) =>
    setChoice({ selected: position, language: currentLanguageCode });
  // A change of language resets the selection.
  if (choice.language !== currentLanguageCode) choose(0);
  const { selected } = choice;
  const sortFilterArray = ProductCatalogueFilterList(Translate).map((section) => ({
    ...section,
    selected,
  }));

  return {
    Translate,
    showSortFilter,
    sortFilterArray,
    handleShowSortModal: () => setShowSortFilter(true),
    handleCloseSortModal: () => setShowSortFilter(false),
    resetSortFilterArray: () => choose(0),
    onUpdateSortFilterArray: (update?: FilterUpdate) => {
      const list = update && sortFilterArray[update.index]?.list;
      if (list) choose(list.findIndex(({ sequence }) => sequence === update.item?.sequence));
    },
    onApplySortResults: () => {
      const option = sortFilterArray[0]?.list[selected];
      if (option) {
        // What an option calls `sortType` is the `sort` of `AppliedSort`, and the other way round.
        const { sortType: sort = ProductCatalogueType.RELEVANCE, sort: sortType = '' } = option;
        setAppliedFilters?.({ sortBy: { selected, sort, sortType } });
      }
      setShowSortFilter(false);
    },
  };
}
