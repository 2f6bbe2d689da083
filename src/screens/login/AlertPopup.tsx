import { Icon } from '#/components/kit/Icon';
import { ClearAllConfirmation } from '#/components/shared/ClearAllConfirmation';

interface Props {
  visible: boolean;
  title?: string;
  text?: string;
  iconName?: string;
  buttonTitle: string;
  /** Without it the button closes the alert. */
  onPress?: () => void;
  secondButton?: { title: string; onPress: () => void };
  onClose: () => void;
  testID?: string;
}

/** What the screens before the sign-in tell in a pop-up. Its owner shows and hides it. */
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
  return (
    <ClearAllConfirmation
      show={visible}
      onClose={onClose}
      title={title}
      description={text}
      iconType={Icon.Types.Ionicons}
      iconName={iconName}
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
