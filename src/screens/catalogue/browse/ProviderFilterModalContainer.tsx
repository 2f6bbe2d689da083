import { PRODUCT_TAB_TYPE } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import type { BrowseSheetProps } from './BrowseSheets';
import { ProviderFilterBottomSheet } from './ProviderFilterBottomSheet';
import { useSuggestedProviders } from './use-suggested-providers';

/** Lets the user choose the provider whose suggested products are shown. */
export function ProviderFilterModalContainer({ catalog, config }: BrowseSheetProps) {
  const { Translate } = useTranslate();
  const { params, showList, closeSheet } = catalog;
  const providers = useSuggestedProviders();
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
      easyOrderAvailableCategories={providers}
      config={config}
      provider={params.provider}
    />
  );
}
