import { PRODUCT_FILTER_TYPE, PRODUCT_TAB_TYPE } from '#/constants';
import { getCurrentRoute } from '#/hooks/navigation/container';
import { views } from '#/hooks/navigation/routes';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import type { RecordId } from '#/types/common';

/** Opens the products of a sub-category or a brand. */
export function useBrowseOpener() {
  const { RedirectToView } = useNavigate();
  const open = (choice: ScreenParams['BrowseCatalog']) =>
    RedirectToView(views.BrowseCatalogView, {
      selectedTab: PRODUCT_TAB_TYPE.FILTER,
      routeName: getCurrentRoute(),
      ...choice,
    });
  return {
    openSubCategory: (subCategoryId: RecordId | undefined) =>
      open({ subCategoryId, parentFilterTypeParams: PRODUCT_FILTER_TYPE.SUBCATEGORY }),
    openBrand: (brandId: RecordId) =>
      open({ brandId, parentFilterTypeParams: PRODUCT_FILTER_TYPE.BRAND }),
  };
}
