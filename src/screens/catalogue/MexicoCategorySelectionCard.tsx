import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { BasketBadge } from '#/components/display/BasketBadge';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { COLOR, color } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { centered, centeredRow, circle, square, surface, widthPercent } from '#/utils/viewport';

export interface MexicoCategorySelectionCardProps {
  title?: string;
  categoryImage?: string | null;
  /** Delivery day, formatted for display. */
  deliveryDate?: string | null;
  onPress?: () => void;
  /** Products in the cart of this route. */
  totalCartItems?: number;
  /** True to show the quantity and the amount of the route's suggested order. */
  showQuantityAndAmount?: boolean;
  quantity?: number;
  /** Amount of the suggested order, formatted for display. */
  amount?: string;
  /** True in the sheet of categories, which has its own margins. */
  showCategoriesBottomSheet?: boolean;
  /** The route's id. */
  testID?: string | number;
}

/** A delivery route with its next date and how much of it is in the basket. */
export function MexicoCategorySelectionCard({
  title,
  categoryImage,
  deliveryDate,
  onPress,
  totalCartItems = 0,
  showQuantityAndAmount = false,
  quantity = 0,
  amount,
  showCategoriesBottomSheet = false,
  testID = '',
}: MexicoCategorySelectionCardProps) {
  const { pluralize, Translate } = useTranslate();
  const isActive = totalCartItems > 0;
  const word = pluralize(quantity, Translate.Product_label, Translate.CategorySection_productText);
  return (
    <TouchableWrapper
      onPress={() => onPress?.()}
      testID={`category_selection_card_${testID}`}
      style={[
        styles.card,
        !showCategoriesBottomSheet && styles.cardOnPage,
        isActive && styles.activeCard,
      ]}
    >
      <FastImage
        imagePath={categoryImage}
        placeholderResizeMode="cover"
        imageWrapperStyle={styles.picture}
        testID={`category_selection_card_image_${testID}`}
      />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {Boolean(deliveryDate) && (
          <View style={styles.date}>
            <Text style={styles.small}>
              {`${Translate.CategorySection_estimateText} `}
              <Text style={styles.strong}>{deliveryDate}</Text>
            </Text>
          </View>
        )}
        {showQuantityAndAmount && (
          <Text style={styles.small}>
            {`${quantity} ${word} · `}
            <Text style={styles.strong}>{amount}</Text>
          </Text>
        )}
      </View>
      <View style={styles.cart}>
        <appImages.AddShoppingCart width={24} height={24} color={color._0073DA} />
        {isActive && (
          <BasketBadge
            value={totalCartItems}
            containerStyle={styles.badge}
            testID={`category_cart_badge_${testID}`}
          />
        )}
      </View>
    </TouchableWrapper>
  );
}

const cartSize = widthPercent(11);

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    gap: widthPercent(3),
    marginTop: widthPercent(4),
    paddingVertical: widthPercent(3.5),
    paddingHorizontal: widthPercent(5),
    borderWidth: widthPercent(0.5),
    borderColor: color._E0E4E8,
    ...surface(color._WHITE, 4),
    boxShadow: '1px 6px 12px rgba(77, 82, 86, 0.12)',
  },
  cardOnPage: { marginHorizontal: widthPercent(6) },
  activeCard: { borderColor: color._0073DA, boxShadow: '1px 6px 12px rgba(0, 115, 218, 0.24)' },
  picture: { ...square(widthPercent(18)), marginEnd: widthPercent(2) },
  texts: { flex: 1, alignItems: 'flex-start', gap: widthPercent(1.5) },
  title: typography('DomineBold', [4.8, 6.5], COLOR.DARK_MIDNIGHT_BLUE),
  date: {
    paddingVertical: widthPercent(0.75),
    paddingHorizontal: widthPercent(1.5),
    ...surface(COLOR.LIGHT_ORANGE, 2),
  },
  small: typography('SourceSansProRegular', [3.3, 5], color._171717),
  strong: { fontFamily: SourceSansProBold },
  cart: { ...centered, ...circle(cartSize), backgroundColor: color._E5F1FB },
  badge: { position: 'absolute', top: -7, end: -7 },
});
