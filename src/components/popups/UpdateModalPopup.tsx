import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { color, theme } from '#/components/theme/colors';
import { modalViews } from '#/hooks/navigation/routes';
import { processFlags } from '#/hooks/ui/process-flags';
import { widthPercent } from '#/utils/viewport';
import { ConfirmationModalPopup } from './ConfirmationModal';

interface UpdateModalPopupProps {
  visible?: boolean;
  titleText?: string;
  descriptionText?: string;
  buttonText?: string;
  onConfirm?: () => void;
  imgSourceUrl?: string | null;
  testID?: string;
}

/**
 * Says that this version of the app is no longer supported. It can only be closed with the update
 * button.
 */
export function UpdateModalPopup({
  visible = false,
  titleText,
  descriptionText,
  buttonText,
  onConfirm,
  imgSourceUrl,
  testID = 'vw_confirmation_modal_popup',
}: UpdateModalPopupProps) {
  useEffect(() => {
    // Prevents the home screen, which makes the same check, from showing a second pop-up.
    processFlags.ShowingUpdateModalPopup = visible;
    return () => {
      delete processFlags.ShowingUpdateModalPopup;
    };
  }, [visible]);

  return (
    <ConfirmationModalPopup
      visible={visible}
      headerText={titleText}
      messageText={descriptionText}
      confirmationText={buttonText}
      onConfirm={onConfirm}
      imgSourceUrl={imgSourceUrl}
      showHelpLineBanner
      // Space in place of the X.
      renderCloseButton={() => <View style={{ height: widthPercent(10) }} />}
      overlayStyle={{ backgroundColor: color._f2f8fd }}
      popUpBackgroundColor={color._f2f8fd}
      imageStyle={styles.image}
      titleStyle={styles.title}
      messageStyle={styles.message}
      tryAgainBtnStyle={{ backgroundColor: theme.PRIMARY_COLOR }}
      routeName={modalViews.updateAppModalPopup}
      autoHideDialogue={false}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  image: { width: widthPercent(57) },
  // The texts are 4 % apart already.
  title: { marginTop: widthPercent(2), color: theme.PRIMARY_COLOR },
  message: { marginTop: widthPercent(1), color: theme.SECONDARY_TXT_COLOR },
});
