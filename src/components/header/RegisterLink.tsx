import { StyleSheet, type TextStyle } from 'react-native';
import { LinkButton, type LinkButtonProps } from '#/components/buttons/LinkButton';
import { theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

interface RegisterLinkProps extends Omit<LinkButtonProps, 'onPress' | 'testID'> {
  onClick?: () => void;
}

/** The text action of the header as a link. */
export function RegisterLink({ onClick, viewStyle, ...link }: RegisterLinkProps) {
  return (
    <LinkButton
      {...link}
      onPress={onClick}
      viewStyle={[styles.register, viewStyle]}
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
