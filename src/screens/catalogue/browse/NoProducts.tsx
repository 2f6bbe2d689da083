import { SearchProduct } from '#/constants';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { ListNotice } from './ListNotice';

/** Either the choice on the screen finds nothing, or there is no catalogue to choose from. */
export function NoProducts({ handleClearAllClick }: { handleClearAllClick: () => void }) {
  const { Translate, ErrorTranslation, translateTo } = useTranslate();
  const { loadCatalogue } = useProduct();
  const hasCatalogue = useAppSelector(
    (state) => !!state.productCart.extraData.formattedProducts?.length,
  );
  return hasCatalogue ? (
    <ListNotice
      title={translateTo(SearchProduct.filter_noresult_title)}
      buttonTitle={translateTo(SearchProduct.filter_noresult_btntext)}
      onPress={handleClearAllClick}
    />
  ) : (
    <ListNotice
      title={ErrorTranslation.something_went_wrong}
      buttonTitle={Translate.No_Internet_Try_Again}
      onPress={() => void loadCatalogue()}
    />
  );
}
