import { ProviderFilterBottomSheet } from '#/components/filters/ProviderFilterBottomSheet';
import { PRODUCT_TAB_TYPE } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCategories } from '#/state/selectors';
import type { BrowseSheetProps } from './BrowseSheets';

/** Chooses the provider whose suggested products are shown. */
export function ProviderFilterModalContainer({ catalog, config }: BrowseSheetProps) {
  const { Translate } = useTranslate();
  const { params, showList, closeSheet } = catalog;
  const categories = useAppSelector(selectCategories);
  const suggestedOrder = useAppSelector((state) => state.productCart.extraData.suggestedOrder);
  const routes = new Set(suggestedOrder?.map(({ product }) => String(product.routeTypeId)));
  return (
    <ProviderFilterBottomSheet
      visible
      title={Translate.Easy_order_filter}
      showButtonTitle={Translate.ProductCatalogue_Apply}
      clearButtonTitle={Translate.EasyOrders_clear_filter}
      onCloseFilterModal={closeSheet}
      handleSelectProvider={(provider) => {
        showList({ selectedTab: PRODUCT_TAB_TYPE.EASY, provider });
        closeSheet();
      }}
      easyOrderAvailableCategories={categories.filter(({ routeTypeId }) =>
        routes.has(String(routeTypeId)),
      )}
      config={config}
      provider={params.provider}
    />
  );
}
