import { useRoute } from '@react-navigation/native';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SeeAllWrapper } from '#/components/buttons/SeeAllWrapper';
import { ScrollView } from '#/components/layout/ScrollView';
import { views } from '#/hooks/navigation/routes';
import type { PromotionContentEntry } from '#/types/promotions';
import { widthPercent } from '#/utils/viewport';
import { PromotionCarouselCardItem, type PromotionPress } from './PromotionCarouselCardItem';

interface PromotionCarouselCardProps {
  promotions: readonly PromotionContentEntry[];
  onPress: PromotionPress;
  /** Opens the whole list, from the home screen. */
  onSeeAllPress?: () => void;
  seeAllWrapperStyle?: StyleProp<ViewStyle>;
}

export function PromotionCarouselCard({
  promotions,
  onPress,
  onSeeAllPress,
  seeAllWrapperStyle,
}: PromotionCarouselCardProps) {
  const showSeeAllSection = useRoute().name === views.home;
  return (
    <ScrollView
      horizontal
      decelerationRate="fast"
      contentContainerStyle={styles.row}
      testID="scroll_promotion_cards"
    >
      {promotions.map((item, index) => (
        <PromotionCarouselCardItem
          key={item.id}
          item={item}
          index={index}
          size={promotions.length}
          showSeeAllSection={showSeeAllSection}
          onPress={onPress}
        />
      ))}
      {showSeeAllSection && (
        <SeeAllWrapper
          onPress={onSeeAllPress}
          wrapperStyle={seeAllWrapperStyle}
          testID="btn_see_all_promotions"
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: widthPercent(4),
    paddingHorizontal: widthPercent(4),
    paddingBottom: widthPercent(4),
  },
});
