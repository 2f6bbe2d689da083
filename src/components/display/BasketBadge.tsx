import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { NotoSansBold } from '#/components/theme/fonts';
import { centered } from '#/utils/viewport';
import { Text } from './Text';

interface BasketBadgeProps {
  value?: string | number;
  containerStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A counter on the corner of an icon. */
export function BasketBadge({
  value,
  containerStyle,
  wrapperStyle,
  badgeStyle,
  textStyle,
  testID,
}: BasketBadgeProps) {
  return (
    <View style={containerStyle} testID={testID}>
      <View style={[styles.badge, wrapperStyle, badgeStyle]}>
        <Text style={[styles.badgeText, textStyle]} maxFontSizeMultiplier={1.2}>
          {value}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    ...centered,
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    backgroundColor: color._DA291C,
  },
  badgeText: { fontFamily: NotoSansBold, fontSize: 11, lineHeight: 15, color: color._WHITE },
});
