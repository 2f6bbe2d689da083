import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { AddAllProductsModal } from '#/components/products/catalogue/AddAllProductsModal';
import { color } from '#/components/theme/colors';
import { useAddAllQuestion } from '#/hooks/basket/use-add-all-question';
import { useTabBarHeight } from '#/hooks/ui/use-tab-bar-space';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import type { ListedItem } from './use-browse-catalog-section';

export function EasyOrderTabAddAllBasket({ items }: { items: readonly ListedItem[] }) {
  const { Translate } = useTranslate();
  const tabBarHeight = useTabBarHeight();
  const lines = items.map(({ id, product, quantity = 0 }) => ({
    id,
    product,
    quantity,
    outStock: product.outStock,
    explanation: '',
  }));
  const { openQuestion, question } = useAddAllQuestion(lines);
  return (
    <View style={[styles.foot, { paddingBottom: tabBarHeight + widthPercent(3) }]}>
      <Button
        title={Translate.HomeView_easy_order_add_all_label}
        leftIcon={
          <Icon
            type={Icon.Types.MaterialCommunityIcons}
            name="cart-plus"
            size={widthPercent(5)}
            color={color._WHITE}
          />
        }
        onPress={openQuestion}
        testID="btn_add_all_to_basket"
      />
      <AddAllProductsModal {...question} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    paddingTop: widthPercent(3),
    paddingHorizontal: widthPercent(4),
    borderTopWidth: 1,
    borderTopColor: color._E6E8EA,
    backgroundColor: color._WHITE,
  },
});
