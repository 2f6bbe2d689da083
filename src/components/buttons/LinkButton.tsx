import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow, widthPercent } from '#/utils/viewport';
import { SecondaryLinkButton } from './SecondaryLinkButton';
import { TouchableWrapper } from './Touchable';

export interface LinkButtonProps {
  /** The question. */
  title?: string;
  btnLinkTitle?: string;
  onPress?: () => void;
  disabled?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  /** Style of the question. */
  btnText?: StyleProp<TextStyle>;
  linkBtnStyle?: StyleProp<ViewStyle>;
  /** Style of the link's text. */
  propTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** A question followed by a link. The whole line can be pressed. */
export function LinkButton({
  title,
  btnLinkTitle,
  onPress,
  disabled,
  viewStyle,
  btnText,
  linkBtnStyle,
  propTextStyle,
  testID,
  accessibilityLabel,
}: LinkButtonProps) {
  return (
    <TouchableWrapper
      style={[styles.line, viewStyle]}
      onPress={() => onPress?.()}
      disabled={disabled}
      testID={`${testID}-button`}
      aria-label={accessibilityLabel}
    >
      {!!title && (
        <Text style={[styles.title, btnText]} testID="txt_btn_title">
          {title}
        </Text>
      )}
      <SecondaryLinkButton
        title={btnLinkTitle}
        style={linkBtnStyle}
        propTextStyle={propTextStyle}
        testID={testID}
      />
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    ...centeredRow,
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: widthPercent(1),
  },
  title: typography('SourceSansProRegular', 3.5, theme.PRIMARY_TEXT_COLOR),
});
