import { PRODUCT_TAB_TYPE } from '#/constants';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { NewProductFilterModal } from './NewProductFilterModal';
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
    default:
      return null;
  }
}
