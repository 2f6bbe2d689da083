import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, surface, widthPercent } from '#/utils/viewport';
import { Icon, type IconProps } from './Icon';
import { Text } from './Text';

interface Props {
  title?: string;
  /** Rendered after the title in another style. */
  secondaryTitle?: string;
  iconName?: string;
  iconType?: IconProps['type'];
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  secondaryTextStyle?: StyleProp<TextStyle>;
}

/** A notice on a light background. */
export function TextWithIcon({
  title,
  secondaryTitle,
  iconName,
  iconType,
  style,
  iconStyle,
  textStyle,
  secondaryTextStyle,
}: Props) {
  return (
    <View style={[styles.mainContainer, style]} testID="vw_with_icon_container">
      {!!iconName && (
        <Icon
          type={iconType}
          name={iconName}
          style={[styles.iconStyle, iconStyle]}
          testID={`icon_${iconName}`}
        />
      )}
      <Text style={[styles.textStyle, textStyle]} testID="txt_with_icon">
        {title}
        {!!secondaryTitle && (
          <Text style={[styles.textStyle, secondaryTextStyle]} testID="txt_with_icon">
            {` ${secondaryTitle}`}
          </Text>
        )}
      </Text>
    </View>
  );
}

TextWithIcon.Types = Icon.Types;

const styles = StyleSheet.create({
  mainContainer: {
    ...centeredRow,
    justifyContent: 'center',
    marginVertical: widthPercent(2),
    paddingVertical: widthPercent(4),
    paddingHorizontal: widthPercent(2),
    ...surface(color._f2f8fd, 5),
  },
  iconStyle: { marginEnd: widthPercent(2), fontSize: widthPercent(6.5), color: color._171717 },
  textStyle: { flexShrink: 1, ...typography('SourceSansProRegular', 4, color._171717) },
});
