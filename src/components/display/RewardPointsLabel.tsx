import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, typography } from '#/components/theme/fonts';
import { ICON, TAG_VARIANT } from '#/components/theme/ui-constants';
import { Tag } from '#/design-system/components/Tag';
import { widthPercent } from '#/utils/viewport';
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
  testID = 'tag-container',
}: RewardPointsLabelProps) {
  const bold = [secondTitle, value].filter((part) => part !== undefined && part !== '');
  return (
    <Tag
      text={title}
      // Of the tag's own looks, the one without a background and with black icons.
      variant="default"
      type="faded"
      size="small"
      leadingIcon={leadingIcon}
      showLeading={showLeading}
      customStyle={[styles.tag, { backgroundColor: fills[variant] }, style]}
      containerStyle={containerStyle}
      textStyle={[styles.text, textStyle]}
      testID={testID}
    >
      {bold.length > 0 && (
        <Text style={[styles.text, textStyle]}>
          {title}
          <Text style={[styles.text, textStyle, styles.bold]}>{` ${bold.join(' ')}`}</Text>
        </Text>
      )}
    </Tag>
  );
}

const styles = StyleSheet.create({
  tag: { gap: widthPercent(1), minHeight: widthPercent(6) },
  text: typography('NotoSansRegular', [3, 3.5], color._161819),
  bold: { fontFamily: SourceSansProBold },
});
