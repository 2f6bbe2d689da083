import { StyleSheet } from 'react-native';
import { LinkButton, type LinkButtonProps } from '#/components/buttons/LinkButton';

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

const styles = StyleSheet.create({ register: { justifyContent: 'flex-end' } });
