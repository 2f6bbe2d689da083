import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CarouselCard } from '#/components/lists/CarouselCard';
import { Carousel } from '#/components/lists/carousel/Carousel';
import { PromotionCardContent } from '#/components/products/promotions/PromotionCardContent';
import { selectedPromotionStyle } from '#/components/products/promotions/promotion-looks';
import type { RecordId } from '#/types/common';
import type { PromotionContentEntry } from '#/types/promotions';
import { getPromotionBannerColors } from '#/utils/banner-colors';
import { getLanguageWithFallback } from '#/utils/languages';
import { fill, widthPercent } from '#/utils/viewport';

interface CardProps {
  onPress: (promotionId: RecordId | undefined) => void;
  currentLanguageCode: string;
  /** True to leave no space below the title. */
  isPromotionCatalogue?: boolean;
}

interface ProductPromotionCarouselCardProps extends CardProps {
  promotions: readonly PromotionContentEntry[];
  /** Index of the promotion to show first; the carousel follows its changes. */
  activeSlideIndex?: number;
  paginationStyle?: StyleProp<ViewStyle>;
}

/** One promotion at a time, with dots below. */
export function ProductPromotionCarouselCard({
  promotions,
  activeSlideIndex,
  paginationStyle,
  ...card
}: ProductPromotionCarouselCardProps) {
  return (
    <Carousel
      data={promotions}
      firstItem={activeSlideIndex}
      paginationStyle={paginationStyle}
      carouselItem={({ item }) => <ProductPromotionCarouselCardItem {...card} item={item} />}
    />
  );
}

function ProductPromotionCarouselCardItem({
  item,
  onPress,
  currentLanguageCode,
  isPromotionCatalogue = false,
}: CardProps & { item: PromotionContentEntry }) {
  const { backgroundColor } = getPromotionBannerColors(item.parameters);
  const background = backgroundColor ? { backgroundColor } : undefined;
  const title = getLanguageWithFallback(item.title, currentLanguageCode);
  const open = () => onPress(item.promotionID);
  return (
    <CarouselCard
      imageUri={item.images?.[0]?.image}
      accessibilityLabel={title}
      onImagePress={open}
      cardStyle={[styles.card, background, item.isPromotionActive && selectedPromotionStyle]}
      imageContainerStyle={[styles.picture, background]}
      imageStyle={styles.image}
      testID={`product_promotion_card_${item.promotionID}`}
    >
      <PromotionCardContent
        promotion={item}
        onPress={open}
        tagTitle={title}
        textContainer={fill}
        titleStyle={isPromotionCatalogue && styles.flushTitle}
      />
    </CarouselCard>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row-reverse',
    minHeight: widthPercent(60),
    margin: widthPercent(4),
  },
  picture: { width: widthPercent(36.5), height: widthPercent(44.75) },
  image: { width: '100%', height: '100%' },
  flushTitle: { marginBottom: 0 },
});
