import type { ComponentType } from 'react';
import { PRODUCT_TAB_TYPE } from '#/constants';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { NewProductFilterModal } from './NewProductFilterModal';
import { PromotionFilterModalContainer } from './PromotionFilterModalContainer';
import { ProviderFilterModalContainer } from './ProviderFilterModalContainer';
import { SortFilterModalContainer } from './SortFilterModalContainer';
import { TargetFilterModalContainer } from './TargetFilterModalContainer';
import type { BrowseCatalog } from './use-new-browse-catalog';

export interface BrowseSheetProps {
  catalog: BrowseCatalog;
  config: ProductSettings;
}

/** The sheets in which the user chooses what a tab shows. */
const sheets: Partial<Record<string, ComponentType<BrowseSheetProps>>> = {
  [PRODUCT_TAB_TYPE.FILTER]: NewProductFilterModal,
  [PRODUCT_TAB_TYPE.EASY]: ProviderFilterModalContainer,
  [PRODUCT_TAB_TYPE.PROMOTION]: PromotionFilterModalContainer,
  [PRODUCT_TAB_TYPE.TARGET]: TargetFilterModalContainer,
  [PRODUCT_TAB_TYPE.SORT]: SortFilterModalContainer,
};

/**
 * The sheet that a press on a tab has opened. Each opening mounts it again, with the current
 * selection.
 */
export function BrowseSheets(props: BrowseSheetProps) {
  const Sheet = sheets[props.catalog.openSheet ?? ''];
  return Sheet && <Sheet {...props} />;
}
