import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { widthPercent } from '#/utils/frame';
import { Text } from './Text';
import { TouchableWrapper } from './Touchable';
import { theme } from './theme/colors';
import { NotoSans, SourceSansProRegular } from './theme/fonts';

interface SecondaryLinkButtonProps {
  title?: string;
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  propTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

export function SecondaryLinkButton({
  title,
  onPress,
  disabled,
  style,
  propTextStyle,
  testID,
}: SecondaryLinkButtonProps) {
  return (
    <TouchableWrapper
      style={[styles.link, style]}
      onPress={onPress}
      disabled={disabled}
      reach={13}
      testID={`btn_secondary_link_btn_${testID}`}
    >
      <Text style={[styles.linkText, propTextStyle]} testID={`txt_secondary_link_text_${testID}`}>
        {title}
      </Text>
    </TouchableWrapper>
  );
}

interface LinkButtonProps {
  title?: string;
  btnLinkTitle?: string;
  onPress?: () => void;
  disabled?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  /** Of the plain text. */
  btnText?: StyleProp<TextStyle>;
  linkBtnStyle?: StyleProp<ViewStyle>;
  propTextStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A question and the link that answers it. All of the line is one press area. */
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
}: LinkButtonProps) {
  return (
    <TouchableWrapper
      style={[styles.line, viewStyle]}
      onPress={() => onPress?.()}
      disabled={disabled}
      testID={`${testID}-button`}
    >
      {title && (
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
  link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  linkText: {
    flexShrink: 1,
    fontFamily: NotoSans,
    fontSize: widthPercent(3.5),
    color: theme.PRIMARY_COLOR,
  },
  line: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: widthPercent(1),
  },
  title: {
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(3.5),
    color: theme.PRIMARY_TEXT_COLOR,
  },
});
