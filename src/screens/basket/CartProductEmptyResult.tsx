import { StyleSheet } from 'react-native';
import { EmptyResult } from '#/components/feedback/EmptyResult';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { color, theme } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import type { TranslationResult } from '#/i18n/translation';
import { thinBorder } from '#/utils/viewport';

interface CartProductEmptyResultProps {
  config: ProductSettings;
  translate: TranslationResult['Translate'];
}

/**
 * Message for an empty basket. Links to the products, or to the containers where these can be
 * returned without an order of products.
 */
export function CartProductEmptyResult({
  config: { methods },
  translate,
}: CartProductEmptyResultProps) {
  const { showDepositFeeAndReturn } = useLocalFeatureFlag();
  const openProducts = () => methods.RedirectToView(views.NewProductCatalogView);
  const button = showDepositFeeAndReturn
    ? {
        buttonTitle: translate.basket_Add_Racks,
        onButtonClick: () => methods.RedirectToView(views.depositsCatalogueView),
        btnStyle: styles.outlined,
        btnTextStyle: styles.outlinedText,
      }
    : {
        buttonTitle: translate.BasketView_emptyBasket_browse_products,
        onButtonClick: openProducts,
      };
  return (
    <>
      <EmptyResult
        {...button}
        showButton
        imageSource={methods.getAppImagesById(AppImagesId.NewEmptyBasketImage)}
        noResultTitle={translate.BasketView_emptyBasket_title}
        noResultSubTitle={translate.BasketView_emptyBasket_sub_title}
      />
      <PrivacyPolicyFooter />
    </>
  );
}

const styles = StyleSheet.create({
  outlined: { ...thinBorder(theme.PRIMARY_COLOR), backgroundColor: color._WHITE },
  outlinedText: { color: theme.PRIMARY_COLOR },
});
