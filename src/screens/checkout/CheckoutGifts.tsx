import { StyleSheet, View } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { ProductCardWrapper } from '#/components/products/ProductCardWrapper';
import { getProductTitle } from '#/components/products/product-title';
import { QuantityFrame } from '#/components/products/QuantityFrame';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { centeredRow, square, widthPercent } from '#/utils/viewport';
import { type Gift, listGifts } from './order-lines';

/** Everything that is free with the order. */
export function PromoProductsContainer({ config }: { config: ProductSettings }) {
  const { Translate } = useTranslate();
  const cart = useAppSelector(({ productCart }) => productCart.cartProducts);
  const gifts = listGifts(cart);
  if (gifts.length === 0) return null;
  return (
    <View style={styles.section} testID="checkout_free_product_container">
      <Text role="heading" style={styles.title} testID="checkout_free_product_title">
        {Translate.BasketView_Free_Products}
      </Text>
      {gifts.map((gift, index) => (
        <CheckoutFreeProduct
          // biome-ignore lint/suspicious/noArrayIndexKey: two promotions can give the same product
          key={index}
          gift={gift}
          config={config}
        />
      ))}
    </View>
  );
}

function CheckoutFreeProduct({ gift, config }: { gift: Gift; config: ProductSettings }) {
  const { Translate } = useTranslate();
  const { product, freeProductQty } = gift;
  const { currencyFormat, getLocaleValue } = config.methods;
  return (
    <ProductCardWrapper
      wrapperStyle={styles.row}
      testID={`vw_checkout_free_product_container_${product.id}`}
    >
      <FastImage
        imagePath={product.details?.imageUrl || product.imageUrl}
        imageWrapperStyle={styles.picture}
      />
      <View style={styles.texts}>
        <Text style={styles.name}>{getProductTitle(product, getLocaleValue)}</Text>
        <View style={styles.tag}>
          <Text style={styles.tagText} testID={`checkout_text_free_product_tag_${product.id}`}>
            {Translate.BasketView_Free_Product}
          </Text>
        </View>
      </View>
      <View style={styles.end}>
        <Text style={styles.price} testID={`txt_checkout_product_price_${product.id}`}>
          {currencyFormat(0)}
        </Text>
        <QuantityFrame quantity={freeProductQty} isNewDesignEnabled />
      </View>
    </ProductCardWrapper>
  );
}

const side = widthPercent(14);

const styles = StyleSheet.create({
  section: { marginTop: widthPercent(4) },
  title: { paddingHorizontal: widthPercent(4), ...typography('SourceSansProBold', [4.8, 6.5]) },
  row: { ...centeredRow, gap: widthPercent(3), padding: widthPercent(4) },
  picture: square(side),
  texts: { flex: 1, alignItems: 'flex-start', gap: widthPercent(1.5) },
  name: { fontSize: widthPercent(3.8), lineHeight: widthPercent(5.4), color: color._171717 },
  tag: {
    paddingHorizontal: widthPercent(2.5),
    paddingVertical: widthPercent(0.5),
    borderRadius: 100,
    backgroundColor: color._Primary_Yellow,
  },
  tagText: typography('SourceSansProSemiBold', 3.4),
  end: { alignItems: 'flex-end', gap: widthPercent(1) },
  price: typography('SourceSansProSemiBold', 4.2),
});
