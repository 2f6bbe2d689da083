import { StyleSheet } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import { color } from '#/components/theme/colors';

interface Props {
  visible: boolean;
  title?: string;
  text?: string;
  iconName?: string;
  buttonTitle: string;
  /** Called by the button, which otherwise closes the alert. */
  onPress?: () => void;
  secondButton?: { title: string; onPress: () => void };
  onClose: () => void;
  testID?: string;
}

/** Pop-up of the screens before the sign-in. The parent component shows and hides it. */
export function AlertPopup({
  visible,
  title,
  text,
  iconName = 'close-circle-outline',
  buttonTitle,
  onPress,
  secondButton,
  onClose,
  testID,
}: Props) {
  // Any other icon stands for a problem that the user has to solve.
  const isSuccess = iconName.startsWith('checkmark');
  return (
    <ClearAllConfirmation
      show={visible}
      onClose={onClose}
      title={title}
      description={text}
      iconType={Icon.Types.Ionicons}
      iconName={iconName}
      iconStyle={isSuccess && styles.tick}
      iconContainerStyle={isSuccess && styles.disc}
      isColumnStyleClearBasketModal
      primaryBtnTitle={buttonTitle}
      isCallHelpLine={onPress !== undefined}
      onPrimaryPress={onPress}
      secondaryBtnTitle={secondButton?.title}
      onContinue={secondButton?.onPress}
      showHelpLineBanner
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  tick: { color: color._success },
  disc: { backgroundColor: color._f2f8fd },
});
