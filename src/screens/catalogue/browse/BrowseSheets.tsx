import { PRODUCT_TAB_TYPE } from '#/constants';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { NewProductFilterModal } from './NewProductFilterModal';
import { SortFilterModalContainer } from './SortFilterModalContainer';
import type { BrowseCatalog } from './use-new-browse-catalog';

interface BrowseSheetsProps {
  catalog: BrowseCatalog;
  config: ProductSettings;
}

/** The sheet that a press on a tab has opened. Each is made anew, from what is chosen by then. */
export function BrowseSheets({ catalog, config }: BrowseSheetsProps) {
  const { openSheet, closeSheet, finalFilters, params, handleSaveFinalFilters } = catalog;
  switch (openSheet) {
    case PRODUCT_TAB_TYPE.FILTER:
      return (
        <NewProductFilterModal
          config={config}
          finalFilters={finalFilters}
          isOtherListShown={Boolean(params.selectedTab && params.selectedTab !== openSheet)}
          onClose={closeSheet}
          handleSaveFinalFilters={handleSaveFinalFilters}
        />
      );
    case PRODUCT_TAB_TYPE.SORT:
      return (
        <SortFilterModalContainer
          config={config}
          sortBy={finalFilters.sortBy}
          onClose={closeSheet}
          handleSort={catalog.handleSort}
        />
      );
    default:
      return null;
  }
}
