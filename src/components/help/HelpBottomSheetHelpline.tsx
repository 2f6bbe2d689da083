import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { appImages } from '#/resources/icons/app-images';
import { HelpBottomSheetItem, type HelpBottomSheetItemProps } from './HelpBottomSheetItem';

export const HelpBottomSheetHelplineKind = { DEFAULT: 'default', WHATSAPP: 'whatsapp' } as const;

type Kind = (typeof HelpBottomSheetHelplineKind)[keyof typeof HelpBottomSheetHelplineKind];

const kindIcons: Record<Kind, HelpBottomSheetItemProps['Icon']> = {
  default: appImages.Helpline,
  whatsapp: appImages.WhatsAppIconRound,
};

interface HelpBottomSheetHelplineProps
  extends Pick<
    HelpBottomSheetItemProps,
    'helpBottomSheetContainerStyle' | 'itemRightContainerStyle' | 'testID'
  > {
  kind?: Kind;
  /** Replaces the default icon of this type of contact. */
  icon?: HelpBottomSheetItemProps['Icon'];
  headingText?: string;
  firstLineText?: string;
  secondLineText?: string;
  onIconPress?: () => void;
  headingTextStyle?: StyleProp<TextStyle>;
  firstLineTextStyle?: StyleProp<TextStyle>;
  secondLineTextStyle?: StyleProp<TextStyle>;
}

/** A row that calls the helpline or sends it a message. */
export function HelpBottomSheetHelpline({
  kind = HelpBottomSheetHelplineKind.DEFAULT,
  icon = kindIcons[kind],
  headingText,
  firstLineText,
  secondLineText,
  onIconPress,
  headingTextStyle,
  firstLineTextStyle,
  secondLineTextStyle,
  ...item
}: HelpBottomSheetHelplineProps) {
  return (
    <HelpBottomSheetItem {...item} Icon={icon} onPress={onIconPress}>
      <Text style={[styles.heading, headingTextStyle]}>{headingText}</Text>
      {Boolean(firstLineText) && (
        <Text style={[styles.line, firstLineTextStyle]}>{firstLineText}</Text>
      )}
      {Boolean(secondLineText) && (
        <Text style={[styles.line, secondLineTextStyle]}>{secondLineText}</Text>
      )}
    </HelpBottomSheetItem>
  );
}

const styles = StyleSheet.create({
  heading: typography('SourceSansProSemiBold', [4, 5.6], color._171717),
  line: typography('SourceSansProRegular', [3.6, 5], color._565E66),
});
