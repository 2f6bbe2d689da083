import type { ViewStyle } from 'react-native';
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { ClubLoyaltyCardLogo } from '#/components/loyalty/ClubLoyaltyCardLogo';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { centeredRow, fill, square, widthPercent } from '#/utils/viewport';
import { Dot } from './Dot';
import { FastImage, type ImageSource } from './FastImage';
import { Text } from './Text';

interface SystemInfoDescriptionProps {
  title?: string;
  /** Text of the notice; with `isArray` a list of texts. */
  description?: string | readonly string[];
  isArray?: boolean;
  isHtml?: boolean;
  /** Applies to the title, the text and each entry separately. */
  numberOfLines?: number;

  imagePath?: string | null;
  source?: ImageSource;
  /** Takes precedence over `source`. */
  imgSourceUrl?: string;
  isSourceVisible?: boolean;
  /** Shows the points of the loyalty club instead of the image. */
  ClubLoyalty_Program?: boolean;
  totalRewardPoints?: number;
  pointFormat?: (points: number) => string;

  hasLink?: boolean;
  linkTitle?: string;
  linkAction?: () => void;

  /** Shows the two messages below, the first only for an order that earns points. */
  showPromoOrderMessages?: boolean;
  orderPointsMessage?: string;
  promoPointsMessage?: string;

  style?: StyleProp<ViewStyle>;
  subContainerStyle?: StyleProp<ViewStyle>;
  /** Style of the image. If it contains a size, the texts are rendered beside the image. */
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A notice with an image, a title, a text or a list, and a link. */
export function SystemInfoDescription(props: SystemInfoDescriptionProps) {
  const { hasLink, linkAction, numberOfLines, testID = '', title } = props;
  return (
    <View style={[styles.card, props.style]} testID={`system_info_description_card_${testID}`}>
      <Picture {...props} />
      <View style={[styles.texts, props.subContainerStyle]}>
        {title ? (
          <Text
            numberOfLines={numberOfLines}
            style={[styles.text, styles.title, props.titleStyle]}
            testID={`system_info_description_card_text_${testID}`}
          >
            {title}
          </Text>
        ) : null}
        <Body {...props} />
        {hasLink && (
          <SecondaryLinkButton
            title={props.linkTitle}
            onPress={() => linkAction?.()}
            style={styles.link}
            propTextStyle={props.linkStyle}
            testID={testID}
          />
        )}
        <PointMessages {...props} />
      </View>
    </View>
  );
}

function Picture(props: SystemInfoDescriptionProps) {
  const { imgSourceUrl, pointFormat, source, testID = '', totalRewardPoints } = props;
  if (props.ClubLoyalty_Program) {
    return (
      <ClubLoyaltyCardLogo
        withPlusSymb
        withPointsEarnedText={false}
        totalRewardPoints={totalRewardPoints}
        pointFormat={pointFormat}
        earnedPointsCardStyle={styles.clear}
      />
    );
  }
  return (
    <FastImage
      imagePath={props.imagePath}
      source={imgSourceUrl ? { uri: imgSourceUrl } : source}
      isSourceVisible={props.isSourceVisible}
      imageWrapperStyle={!props.imageStyle && styles.picture}
      imageStyle={props.imageStyle}
      testID={`system_info_description_card_image_${testID}`}
    />
  );
}

function Body({
  description = '',
  isArray,
  isHtml = false,
  numberOfLines,
  textStyle,
  testID = '',
}: SystemInfoDescriptionProps) {
  const id = `system_info_description_card_text_${testID}`;
  if (!isArray || typeof description === 'string') {
    return (
      <Text
        isHtml={isHtml}
        numberOfLines={numberOfLines}
        style={[styles.text, textStyle]}
        testID={id}
      >
        {description}
      </Text>
    );
  }
  return description.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: entries can repeat, and have no state
    <View key={index} style={styles.row}>
      <Text style={[styles.text, textStyle]}>•</Text>
      <Text
        numberOfLines={numberOfLines}
        style={[styles.text, fill, textStyle]}
        testID={`${id}_${index}`}
      >
        {entry}
      </Text>
    </View>
  ));
}

function PointMessages(props: SystemInfoDescriptionProps) {
  const { orderPointsMessage, promoPointsMessage, textStyle, testID = '' } = props;
  if (!props.showPromoOrderMessages) return null;
  const messages = [(props.totalRewardPoints ?? 0) > 0 && orderPointsMessage, promoPointsMessage];
  return messages.map(
    (message, index) =>
      message && (
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always two, in the same order
        <View key={index} style={[styles.row, styles.dotRow]}>
          <Dot />
          <Text
            style={[styles.text, fill, textStyle]}
            testID={`system_info_description_card_text_${testID}`}
          >
            {message}
          </Text>
        </View>
      ),
  );
}

const styles = StyleSheet.create({
  card: { ...centeredRow, gap: widthPercent(3) },
  picture: square(54),
  clear: { backgroundColor: 'transparent' },
  texts: { flex: 1, gap: widthPercent(1) },
  text: typography('SourceSansProRegular', 'body', color._171717),
  title: { fontFamily: SourceSansProBold },
  row: { flexDirection: 'row', gap: widthPercent(2) },
  dotRow: { alignItems: 'center' },
  link: { alignSelf: 'flex-start' },
});
