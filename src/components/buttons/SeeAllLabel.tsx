import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '#/components/display/Text';
import { COLOR } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { useTranslate } from '#/i18n/use-translate';
import { TouchableWrapper } from './Touchable';

interface SeeAllLabelProps {
  /** Replaces the default text. */
  label?: string;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** The link beside a section's title that opens the whole list. */
export function SeeAllLabel({
  label,
  onPress,
  containerStyle,
  testID,
  disabled,
  textStyle,
}: SeeAllLabelProps) {
  const { Translate } = useTranslate();
  return (
    <TouchableWrapper
      onPress={onPress && (() => onPress())}
      disabled={disabled}
      hitSlop={13}
      style={containerStyle}
      testID={testID}
    >
      <Text style={[styles.corvane_seeAllText, textStyle]} testID="seeAll_label">
        {label || Translate.homeview_see_all_btn}
      </Text>
    </TouchableWrapper>
  );
}

const styles = StyleSheet.create({
  corvane_seeAllText: typography('NotoSansSemiBold', 'xSmall', COLOR.PRIMARY_BLUE),
});
