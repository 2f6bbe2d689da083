import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { LinkButton } from '#/components/buttons/LinkButton';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

interface RegisterLinkProps {
  title?: string;
  btnLinkTitle?: string;
  onClick?: () => void;
  viewStyle?: StyleProp<ViewStyle>;
  propTextStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
}

/** The text action of the header as a link. */
export function RegisterLink({
  title,
  btnLinkTitle,
  onClick,
  viewStyle,
  propTextStyle,
  disabled,
}: RegisterLinkProps) {
  return (
    <LinkButton
      title={title}
      btnLinkTitle={btnLinkTitle}
      onPress={onClick}
      disabled={disabled}
      viewStyle={[styles.register, viewStyle]}
      propTextStyle={propTextStyle}
      testID="vw_register_now"
    />
  );
}

/** Style of the header's title beside a `RegisterLink`. Not used by the app. */
export const lv_titleContainer = (hasMargin: boolean): TextStyle => ({
  ...typography('DomineRegular', 10, theme.PRIMARY_TEXT_COLOR),
  ...(hasMargin && { marginEnd: widthPercent(6) }),
});

const styles = StyleSheet.create({ register: { justifyContent: 'flex-end' } });
