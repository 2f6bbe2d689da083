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
  const isYellow = variant === TAG_VARIANT.YELLOW150;
  const bold = [secondTitle, value].filter((part) => part !== undefined && part !== '');
  return (
    <Tag
      text={title}
      variant={isYellow ? 'default' : variant}
      // On the full colours of a tag the label's dark text can't be read.
      type="faded"
      size="small"
      leadingIcon={leadingIcon}
      showLeading={showLeading}
      customStyle={[styles.tag, isYellow && styles.yellow, style]}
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
  // The height of a `Tag` of the new design.
  tag: { gap: widthPercent(1), minHeight: widthPercent(6) },
  yellow: { backgroundColor: color._FFDEA0 },
  text: typography('NotoSansRegular', [3, 3.5], color._161819),
  bold: { fontFamily: SourceSansProBold },
});
