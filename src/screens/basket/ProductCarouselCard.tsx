import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { CarouselCard } from '#/components/lists/CarouselCard';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { RenderOldDiscountInfo } from '#/components/products/cards/LineDiscountInfo';
import { getLayeredPromo, hasUnconditionalGift } from '#/components/products/cards/promotion-facts';
import { redirectToProductProof } from '#/components/products/cards/redirect-to-product-proof';
import { AddToBasketWithCount } from '#/components/products/quantity/AddToBasketWithCount';
import { color } from '#/components/theme/colors';
import { useProductCounter } from '#/hooks/basket/use-product-counter';
import { useLayeredPercent } from '#/hooks/catalogue/use-product-card-price';
import type { CatalogueProductRecord } from '#/types/products';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';
import { ProductCardContent, type ProductCardContentProps } from './ProductCardContent';

interface CardLook extends Omit<ProductCardContentProps, 'orderProduct'> {
  cardStyle?: StyleProp<ViewStyle>;
}

interface ProductCarouselCardProps extends CardLook {
  /** One or two products per page; null for a product that is no longer in the catalogue. */
  products: readonly (readonly (CatalogueProductRecord | null)[])[];
  containerStyle?: StyleProp<ViewStyle>;
  loop?: boolean;
  autoplay?: boolean;
}

/** Products in pages to swipe through. */
export function ProductCarouselCard({
  products,
  containerStyle,
  loop = true,
  autoplay = true,
  ...cardProps
}: ProductCarouselCardProps) {
  const pages = products
    .map((page) => page.filter((product) => product !== null))
    .filter((page) => page.length > 0);
  const { isNewDesignEnabled } = cardProps.config.featureFlags;
  const Card = isNewDesignEnabled ? Tile : ClassicCard;
  return (
    <Carousel
      type={Carousel.Types.CIRCULAR_FLAT_LIST_TYPE}
      data={pages}
      loop={loop}
      autoplay={autoplay}
      carouselItem={({ item: page }) => (
        <View
          style={[isNewDesignEnabled ? styles.column : styles.row, containerStyle]}
          testID="carousel-product-card-container"
        >
          {page.map((product) => (
            <Card key={product.id} {...cardProps} orderProduct={product} />
          ))}
        </View>
      )}
    />
  );
}

type CardProps = CardLook & { orderProduct: CatalogueProductRecord };

function useOpenProduct({ orderProduct, config }: CardProps) {
  const { handleSetSelectedCategoryType } = useProductCounter();
  return () => {
    redirectToProductProof({ data: orderProduct, config });
    const { categoryType, routeTypeId } = orderProduct;
    void handleSetSelectedCategoryType(categoryType, { routeTypeId });
  };
}

function Tile(props: CardProps) {
  const { orderProduct, permission } = props;
  const open = useOpenProduct(props);
  return (
    <View style={styles.tile}>
      <TouchableWrapper onPress={open} activeOpacity={1} style={centeredRow}>
        <FastImage
          imagePath={orderProduct.details?.imageUrl || orderProduct.imageUrl}
          imageWrapperStyle={styles.tilePicture}
          testID="vw_carousel_card_image"
        />
        <View style={fill}>
          <ProductCardContent {...props} />
        </View>
      </TouchableWrapper>
      <AddToBasketWithCount
        product={orderProduct}
        permission={permission}
        isSuggestedSKUCarousel={props.isSuggestedSKUCarousel}
        showGapBetweenAdjustmentButtons
      />
    </View>
  );
}

function ClassicCard(props: CardProps) {
  const { orderProduct, translate, config, cardStyle } = props;
  const open = useOpenProduct(props);
  const layeredPercentage = useLayeredPercent(orderProduct);
  return (
    <CarouselCard
      imageUri={orderProduct.details?.imageUrl || orderProduct.imageUrl}
      onImagePress={open}
      accessibilityLabel={config.methods.getLocaleValue(orderProduct.displayName)}
      cardStyle={[styles.card, cardStyle]}
      imageStyle={styles.picture}
      testID="product_carousel_card_column_item"
    >
      <View style={styles.labels}>
        <RenderOldDiscountInfo
          discount={orderProduct.discount}
          withoutConditionPromo={hasUnconditionalGift(orderProduct)}
          isLayeredPromo={getLayeredPromo(orderProduct) !== undefined}
          layeredPercentage={layeredPercentage}
          translate={translate}
          config={config}
        />
      </View>
      <ProductCardContent {...props} />
    </CarouselCard>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: widthPercent(4),
    paddingHorizontal: widthPercent(6),
    paddingVertical: widthPercent(2),
  },
  column: { gap: widthPercent(3), padding: widthPercent(4) },
  // One card alone is as wide as one of two.
  card: { maxWidth: widthPercent(42) },
  picture: { maxWidth: '100%' },
  labels: {
    // Positions the badge of the contract discount relative to the card, not to the labels.
    position: 'static',
    // In browsers the badge belongs to this layer, which must therefore be above the picture.
    zIndex: 2,
    paddingHorizontal: widthPercent(3),
    paddingBottom: widthPercent(2),
  },
  tile: {
    gap: widthPercent(2),
    padding: widthPercent(3),
    ...surface(color._WHITE, 3, color._D9DCDE),
  },
  tilePicture: { width: '40%', aspectRatio: 1.23 },
});
