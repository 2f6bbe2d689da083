import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { NotoSansBold, NotoSansRegular } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import type { Picture } from '#/resources/icons/picture';
import { centeredRow, fill, surface, widthPercent } from '#/utils/viewport';

interface CalloutBannerProps {
  visible?: boolean;
  title?: string;
  description?: string;
  titleNumberOfLines?: number;
  descriptionNumberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  titleItemTextStyle?: StyleProp<TextStyle>;
  descriptionItemTextStyle?: StyleProp<TextStyle>;
  /** Replaces the warning icon. */
  svgIcon?: Picture;
  testID?: string;
}

/** Points out what the user should know before they go on. */
export function CalloutBanner({
  visible = false,
  title,
  description,
  titleNumberOfLines,
  descriptionNumberOfLines,
  style,
  titleItemTextStyle,
  descriptionItemTextStyle,
  svgIcon: SvgIcon = appImages.WarningIcon,
  testID = 'callout_banner',
}: CalloutBannerProps) {
  if (!visible) return null;
  return (
    <View style={[styles.banner, style]} testID={testID}>
      <SvgIcon width={signSize} height={signSize} color={color._DA291C} />
      <View style={fill}>
        {Boolean(title) && (
          <Text numberOfLines={titleNumberOfLines} style={[styles.title, titleItemTextStyle]}>
            {title}
          </Text>
        )}
        {Boolean(description) && (
          <Text
            numberOfLines={descriptionNumberOfLines}
            style={[styles.description, descriptionItemTextStyle]}
          >
            {description}
          </Text>
        )}
      </View>
    </View>
  );
}

const signSize = widthPercent(6);

const text = { fontSize: widthPercent(3.4), lineHeight: widthPercent(5), color: color._171717 };

const styles = StyleSheet.create({
  banner: {
    ...centeredRow,
    gap: widthPercent(2.5),
    padding: widthPercent(3),
    ...surface(color._FFF2D9, 2, color._FFB72D),
  },
  title: { ...text, fontFamily: NotoSansBold },
  description: { ...text, fontFamily: NotoSansRegular },
});
