import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/kit/Icon';
import { SecondaryLinkButton } from '#/components/kit/SecondaryLinkButton';
import { Text } from '#/components/kit/Text';
import { color } from '#/components/kit/theme/colors';
import { SourceSansProSemiBold } from '#/components/kit/theme/fonts';
import { getQuantityRules } from '#/components/products/quantity/quantity-rules';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { getMessageFromTemplate } from '#/utils/texts';

interface ShortProductProps {
  product: CatalogueProductRecord;
  quantity: number;
}

/** The basket asks for more of a product than there is: says so, and takes what is left. */
export function ShortProduct({ product, quantity }: ShortProductProps) {
  const { Translate } = useTranslate();
  const { handleQuantityChange } = useProductCounter();
  const { maxQuantity, minQuantity, step } = getQuantityRules(product, {});
  if (product.outStock || !maxQuantity || quantity <= maxQuantity) return null;
  const rest = Math.floor(maxQuantity / step) * step;
  return (
    <View style={styles.notice} testID={`vw_short_product_${product.id}`}>
      <Icon type={Icon.Types.Feather} name="alert-circle" size={18} color={color._DA291C} />
      <Text role="alert" style={styles.text}>
        {getMessageFromTemplate(Translate.Basket_short_product, { count: maxQuantity })}
      </Text>
      {rest >= minQuantity && (
        <SecondaryLinkButton
          title={getMessageFromTemplate(Translate.Basket_short_product_button, { count: rest })}
          onPress={() => handleQuantityChange({ id: product.id, quantity: rest })}
          testID={`take_${product.id}`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthPercent(2),
    paddingVertical: widthPercent(2),
    paddingHorizontal: widthPercent(3),
    borderRadius: widthPercent(2),
    backgroundColor: color._FCEBEA,
  },
  text: {
    flex: 1,
    fontFamily: SourceSansProSemiBold,
    fontSize: widthPercent(3.8),
    lineHeight: widthPercent(5.4),
    color: color._171717,
  },
});
