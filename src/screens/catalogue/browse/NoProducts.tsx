import { SearchProduct } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { CatalogueNeeded } from './CatalogueNeeded';
import { ListNotice } from './ListNotice';

interface NoProductsProps {
  isFiltered: boolean;
  handleClearAllClick: () => void;
}

/** The choice on the screen finds nothing. */
export function NoProducts({ isFiltered, handleClearAllClick }: NoProductsProps) {
  const { Translate, translateTo } = useTranslate();
  const title = isFiltered
    ? translateTo(SearchProduct.filter_noresult_title)
    : translateTo(SearchProduct.search_product_title);
  const buttonTitle = isFiltered
    ? translateTo(SearchProduct.filter_noresult_btntext)
    : Translate.EasyOrders_Easy_order_unhappy_Btn;
  return (
    <CatalogueNeeded>
      <ListNotice title={title} buttonTitle={buttonTitle} onPress={handleClearAllClick} />
    </CatalogueNeeded>
  );
}
