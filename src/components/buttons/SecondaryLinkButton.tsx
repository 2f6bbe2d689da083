import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Text } from '#/components/display/Text';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { centeredRow } from '#/utils/viewport';
import { TouchableWrapper } from './Touchable';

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
      hitSlop={13}
      testID={`btn_secondary_link_btn_${testID}`}
    >
      <Text style={[styles.linkText, propTextStyle]} testID={`txt_secondary_link_text_${testID}`}>
        {title}
      </Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  link: { ...centeredRow, justifyContent: 'center' },
  linkText: { flexShrink: 1, ...typography('NotoSansRegular', 3.5, theme.PRIMARY_COLOR) },
});
