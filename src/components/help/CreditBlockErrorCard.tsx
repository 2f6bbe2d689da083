import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Icon, type IconProps } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProSemiBold, typography } from '#/components/theme/fonts';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { centered, centeredRow, surface, widthPercent } from '#/utils/viewport';

export interface CreditBlockErrorCardProps {
  /** Title on a line of its own above the message. */
  boldTitle?: string;
  title?: string;
  /** True if the message is HTML. */
  isHtml?: boolean;
  iconName?: string;
  iconType?: IconProps['type'];
  /** Title of the help button, which only some countries show. */
  buttonTitle?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
  /** Style of heading and message. */
  textStyle?: StyleProp<TextStyle>;
  textMainContainerStyle?: StyleProp<ViewStyle>;
  textContainerStyle?: StyleProp<ViewStyle>;
  textButtonContainerStyle?: StyleProp<ViewStyle>;
  buttonMainContainer?: StyleProp<ViewStyle>;
  buttonTitleTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** Says what keeps the store from ordering, and where to get help. */
export function CreditBlockErrorCard({
  boldTitle,
  title,
  isHtml = true,
  iconName,
  iconType,
  buttonTitle,
  onPress,
  style,
  iconStyle,
  iconContainerStyle,
  textStyle,
  textMainContainerStyle,
  textContainerStyle,
  textButtonContainerStyle,
  buttonMainContainer,
  buttonTitleTextStyle,
  testID = 'vw_with_icon_container',
}: CreditBlockErrorCardProps) {
  const { showHelpLineCreditBlock } = useLocalFeatureFlag();
  return (
    <View testID={testID} style={[styles.card, style]}>
      {!!iconName && (
        <View testID="vw_icon_container" style={[styles.iconContainer, iconContainerStyle]}>
          {iconType && (
            <Icon
              type={iconType}
              name={iconName}
              style={[styles.icon, iconStyle]}
              testID={`icon_${iconName}`}
            />
          )}
        </View>
      )}
      <View testID="vw_text_container" style={[styles.texts, textMainContainerStyle]}>
        {Boolean(boldTitle) && (
          <Text testID="txt_with_icon" style={[styles.text, styles.heading, textStyle]}>
            {boldTitle}
          </Text>
        )}
        <View style={textButtonContainerStyle}>
          <View style={[styles.message, textContainerStyle]}>
            <Text isHtml={isHtml} testID="txt_with_icon" style={[styles.text, textStyle]}>
              {title}
            </Text>
          </View>
          {showHelpLineCreditBlock && Boolean(buttonTitle) && (
            <Button
              isTextButton
              title={buttonTitle}
              onPress={() => onPress?.()}
              mainContainer={[styles.button, buttonMainContainer]}
              textStyle={[styles.buttonText, buttonTitleTextStyle]}
              testID="vw_btn_contact_helpline"
            />
          )}
        </View>
      </View>
    </View>
  );
}

CreditBlockErrorCard.Types = Icon.Types;

const styles = StyleSheet.create({
  card: {
    ...centeredRow,
    gap: widthPercent(3),
    marginVertical: widthPercent(2),
    paddingVertical: widthPercent(3),
    paddingHorizontal: widthPercent(4),
    ...surface(color._f2f8fd, 5),
  },
  iconContainer: { ...centered, width: widthPercent(6), height: widthPercent(12) },
  icon: { fontSize: widthPercent(5.5), color: color._171717 },
  texts: { flex: 1, gap: widthPercent(1) },
  text: typography('SourceSansProRegular', 'body', color._171717),
  message: { width: widthPercent(70), maxWidth: '100%' },
  heading: { fontFamily: SourceSansProBold },
  // The button is higher than its text. The negative margin keeps the text as far from the bottom
  // edge as the first line is from the top.
  button: { alignSelf: 'flex-end', marginBottom: (widthPercent(5) - 44) / 2 },
  buttonText: { fontFamily: SourceSansProSemiBold },
});
