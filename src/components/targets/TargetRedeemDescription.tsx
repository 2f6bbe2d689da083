import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centered, centeredRow, circle, widthPercent } from '#/utils/viewport';

interface TargetRedeemDescriptionProps {
  count: number | string;
  description?: string;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  countStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Suffix of the test ids. */
  testID?: string | number;
}

/** One numbered step of an explanation. */
export function TargetRedeemDescription({
  count,
  description,
  numberOfLines,
  style,
  countStyle,
  textStyle,
  testID,
}: TargetRedeemDescriptionProps) {
  return (
    <View testID={`target_redeem_description_card_${testID}`} style={[styles.row, style]}>
      <View testID={`target_redeem_description_card_image_${testID}`} style={styles.badge}>
        <Text style={[styles.count, countStyle]}>{count}</Text>
      </View>
      <Text
        numberOfLines={numberOfLines}
        testID={`target_redeem_description_card_text_${testID}`}
        style={[styles.text, textStyle]}
      >
        {description}
      </Text>
    </View>
  );
}

const badge = widthPercent(8);

const styles = StyleSheet.create({
  row: { ...centeredRow, gap: widthPercent(4), marginVertical: widthPercent(3) },
  badge: { ...circle(badge), ...centered, backgroundColor: color._Primary_Yellow },
  count: typography('SourceSansProBold', 4.5, color._BLACK),
  text: { flex: 1, ...typography('SourceSansProRegular', [4, 5.8], theme.PRIMARY_TEXT_COLOR) },
});
