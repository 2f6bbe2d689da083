import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { PrivacyPolicyFooter } from '#/components/layout/PrivacyPolicyFooter';
import { SafeView } from '#/components/layout/SafeView';
import { ScrollView } from '#/components/layout/ScrollView';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { ProductsType } from '#/constants';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useProduct } from '#/hooks/catalogue/use-product';
import { useTabBarSpace } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { widthPercent } from '#/utils/viewport';
import { CategorySelectionCard } from '../CategorySelectionCard';
import { SuggestedOrderItem } from './SuggestedOrderItem';

/** The choice between snacks and beverages. The order tab then shows the chosen kind. */
export function DefaultCategorySelectionView() {
  const { Translate } = useTranslate();
  const { fetchSelectedBrandProducts } = useProduct();
  const { handleSetSelectedCategoryType } = useProductCounter();
  const tabBarSpace = useTabBarSpace();
  const beverageImage = useAppSelector((state) => state.product.beverageProductImageURL);
  const snackImage = useAppSelector((state) => state.product.snackProductImageURL);

  const redirectToProductCatalogue = (categoryType: string) => {
    fetchSelectedBrandProducts(0);
    void handleSetSelectedCategoryType(categoryType);
  };
  const choices = [
    {
      categoryType: ProductsType.BEVERAGES,
      image: beverageImage,
      title: Translate.OrderView_select_category_card_order_beverages,
    },
    {
      categoryType: ProductsType.SNACKS,
      image: snackImage,
      title: Translate.OrderView_select_category_card_order_snacks,
    },
  ];
  return (
    <SafeView style={styles.screen} testID="vw_category_selection_safeview">
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: tabBarSpace + widthPercent(8) }]}
        testID="vw_category_selection_scrollview"
      >
        <SuggestedOrderItem testID="vw_suggestedOrderBannerItem_container" />
        <Text role="heading" style={styles.title} testID="category_selection_title_text">
          {Translate.OrderView_select_category_title}
        </Text>
        {choices.map(({ categoryType, image, title }) => (
          <CategorySelectionCard
            key={categoryType}
            categoryImage={image}
            buttonTitle={title}
            buttonOnPress={() => redirectToProductCatalogue(categoryType)}
            testID={categoryType}
          />
        ))}
        <PrivacyPolicyFooter />
      </ScrollView>
    </SafeView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._Dull_Grey },
  content: { gap: widthPercent(4), padding: widthPercent(4) },
  title: {
    marginVertical: widthPercent(2),
    textAlign: 'center',
    ...typography('DomineRegular', 'h3', theme.PRIMARY_TEXT_COLOR),
  },
});
