import { StyleSheet, View } from 'react-native';
import { PressableCarouselCard } from '#/components/buttons/PressableCarouselCard';
import { ItemSeparator } from '#/components/display/ItemSeparator';
import { GRADIENT_COLORS } from '#/components/theme/colors';
import { useLanguage } from '#/hooks/language/use-language';
import { appImages } from '#/resources/icons/app-images';
import type { PromotionContentEntry } from '#/types/promotions';
import { widthPercent } from '#/utils/viewport';

interface PromotionListProps {
  promotions: readonly PromotionContentEntry[];
  onPress: (promotion: PromotionContentEntry) => void;
}

export function PromotionList({ promotions, onPress }: PromotionListProps) {
  return promotions.map((item, index) => (
    <PromotionListItem
      key={item.id}
      item={item}
      isFirst={index === 0}
      isLast={index === promotions.length - 1}
      onPress={() => onPress(item)}
    />
  ));
}

interface PromotionListItemProps {
  item: PromotionContentEntry;
  isFirst: boolean;
  isLast: boolean;
  onPress: () => void;
}

function PromotionListItem({ item, isFirst, isLast, onPress }: PromotionListItemProps) {
  const { getLocaleValue } = useLanguage();
  return (
    <View testID={`promotion_list_item_${item.promotionID}`}>
      <PressableCarouselCard
        imagePath={item.images?.[0]?.image}
        placeHolderImage={placeholder}
        tagTitle={getLocaleValue(item.excerpt)}
        content={getLocaleValue(item.content)}
        onPress={onPress}
        containerStyle={[styles.card, isFirst && styles.first, isLast && styles.last]}
      />
      <ItemSeparator />
    </View>
  );
}

const placeholder = {
  source: appImages.discountIcon,
  gradientColors: GRADIENT_COLORS.PROMOTION_GRADIENT,
} as const;

const styles = StyleSheet.create({
  card: { marginHorizontal: widthPercent(4), marginVertical: widthPercent(4) },
  first: { marginTop: widthPercent(6) },
  last: { marginBottom: widthPercent(6) },
});
