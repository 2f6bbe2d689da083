import { SearchProduct } from '#/constants';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { ListNotice } from './ListNotice';

interface NoProductsProps {
  isFiltered: boolean;
  handleClearAllClick: () => void;
}

/** Either the choice on the screen finds nothing, or there is no catalogue to choose from. */
export function NoProducts({ isFiltered, handleClearAllClick }: NoProductsProps) {
  const { Translate, ErrorTranslation, translateTo } = useTranslate();
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(
    (state) => !!state.productCart.extraData.formattedProducts?.length,
  );
  if (!hasCatalogue) {
    return (
      <ListNotice
        title={ErrorTranslation.something_went_wrong}
        buttonTitle={Translate.No_Internet_Try_Again}
        onPress={() => void loadCatalogue()}
      />
    );
  }
  const title = isFiltered
    ? translateTo(SearchProduct.filter_noresult_title)
    : translateTo(SearchProduct.search_product_title);
  const buttonTitle = isFiltered
    ? translateTo(SearchProduct.filter_noresult_btntext)
    : Translate.EasyOrders_Easy_order_unhappy_Btn;
  return <ListNotice title={title} buttonTitle={buttonTitle} onPress={handleClearAllClick} />;
}
