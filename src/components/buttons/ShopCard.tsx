import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { FastImage, type ImageSource } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { square, surface, widthPercent } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

export interface ShopCardProps {
  cardTitle?: string;
  /** Address of an image, or an image bundled with the app. */
  imagePath?: string | ImageSource | null;
  onPress?: () => void;
  disabled?: boolean;
  /** Undefined if the card can't be selected. */
  isSelected?: boolean;
  testID?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A picture over its title, as one button. Screens also know it as `ImageTitleCard`. */
export function ShopCard({
  cardTitle,
  imagePath,
  onPress,
  disabled = false,
  isSelected,
  testID = '',
  wrapperStyle,
  containerStyle,
  imageContainerStyle,
  titleStyle,
}: ShopCardProps) {
  const isAddress = typeof imagePath === 'string';
  return (
    <TouchableWrapper
      testID="sc_touchable_button"
      aria-label={cardTitle}
      role={isSelected === undefined ? undefined : 'checkbox'}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={wrapperStyle}
    >
      <View
        testID={`sc_card_inner_container_${testID}`}
        style={[styles.card, containerStyle, disabled && styles.disabledCard]}
      >
        <View style={disabled && styles.disabledImage}>
          <FastImage
            imagePath={isAddress ? imagePath : undefined}
            source={isAddress ? undefined : (imagePath ?? undefined)}
            isSourceVisible={!isAddress}
            outStock={disabled}
            imageWrapperStyle={[styles.image, imageContainerStyle]}
            testID={`sc_card_image_container_${testID}`}
          />
        </View>
        <Text
          testID={`sc_txt_card_card_title_${testID}`}
          style={[styles.title, titleStyle, disabled && styles.disabledTitle]}
        >
          {cardTitle}
        </Text>
      </View>
    </TouchableWrapper>
  );
}

export { ShopCard as ImageTitleCard };

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    alignItems: 'center',
    gap: widthPercent(2),
    padding: widthPercent(3),
    ...surface(color._WHITE, 3),
  },
  disabledCard: { backgroundColor: color._E6E8EA },
  image: square(widthPercent(24)),
  disabledImage: { opacity: 0.5 },
  title: {
    alignSelf: 'stretch',
    textAlign: 'center',
    ...typography('SourceSansProSemiBold', 'body', color._171717),
  },
  disabledTitle: { color: color._A2A9AF },
});
