import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { ICON, TAG_VARIANT } from '#/components/theme/ui-constants';
import { Icon as Glyph } from '#/design-system/components/Icon';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { Text } from './Text';

export interface RewardPointsLabelProps {
  title?: string;
  /** Rendered in bold after the title, such as the amount after "Saved:". */
  value?: string | number;
  /** A second, bolder part of the title. */
  secondTitle?: string;
  variant?: (typeof TAG_VARIANT)[keyof typeof TAG_VARIANT];
  leadingIcon?: string;
  showLeading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const fills: Record<NonNullable<RewardPointsLabelProps['variant']>, string> = {
  [TAG_VARIANT.YELLOW150]: color._FFDEA0,
  [TAG_VARIANT.DEFAULT]: color._E6E8EA,
  [TAG_VARIANT.NORMAL]: color._E6E8EA,
  [TAG_VARIANT.GREEN]: color._DEFFEB,
  [TAG_VARIANT.RED]: color._FCEBEA,
};

/** The small coloured label for points, discounts and vouchers. */
export function RewardPointsLabel({
  title,
  value,
  secondTitle,
  variant = TAG_VARIANT.YELLOW150,
  leadingIcon = ICON.NAME.STORE_FRONT,
  showLeading = false,
  containerStyle,
  style,
  textStyle,
  testID,
}: RewardPointsLabelProps) {
  const bold = [secondTitle, value].filter((part) => part !== undefined && part !== '');
  return (
    <View
      style={[styles.tag, { backgroundColor: fills[variant] }, style, containerStyle]}
      testID={testID}
    >
      {showLeading && <Glyph name={leadingIcon} size="xSmall" color={color._161819} />}
      <Text style={[styles.text, textStyle]}>
        {title}
        {bold.length > 0 && (
          <Text style={[styles.text, textStyle, styles.bold]}>{` ${bold.join(' ')}`}</Text>
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    ...centeredRow,
    alignSelf: 'flex-start',
    gap: widthPercent(1),
    minHeight: widthPercent(6),
    paddingVertical: widthPercent(0.75),
    paddingHorizontal: widthPercent(2),
    borderRadius: widthPercent(1),
  },
  text: { flexShrink: 1, ...typography('NotoSansRegular', [3, 3.5], color._161819) },
  bold: { fontFamily: SourceSansProBold },
});
