import { StyleSheet } from 'react-native';
import { noInternetModalStyles, theme } from '#/components/theme/colors';
import type { Texts } from '#/constants';
import { modalViews } from '#/hooks/navigation/routes';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import { ConfirmationModalPopup } from './ConfirmationModal';

interface NoInternetModalProps {
  isVisible?: boolean;
  onRetry: () => void;
  /** Texts of the app. Without a connection they may not be loaded yet. */
  translate?: Texts;
  currentLanguage?: string;
  isShowPurpleColorImage?: boolean;
}

/** Shown while the device is offline. Only the retry button closes it. */
export function NoInternetModal({
  isVisible = false,
  onRetry,
  translate = {},
  currentLanguage,
  isShowPurpleColorImage,
}: NoInternetModalProps) {
  const background = noInternetModalStyles.MODAL_BG_COLOR;
  return (
    <ConfirmationModalPopup
      visible={isVisible}
      headerText={translate.No_Internet_Title || 'No internet Connection'}
      messageText={
        translate.No_Internet_Message || 'Please check internet connection and try again.'
      }
      confirmationText={translate.No_Internet_Try_Again || 'Try Again'}
      onConfirm={onRetry}
      source={isShowPurpleColorImage ? appImages.noInternetRU : appImages.noInternet}
      showHelpLineBanner
      // The texts of the helpline are longer in other languages.
      helplineMainContainerStyle={{
        marginHorizontal: widthPercent(currentLanguage === 'en' ? 9 : 6),
      }}
      overlayStyle={{ backgroundColor: background }}
      popUpBackgroundColor={background}
      imageStyle={styles.image}
      titleStyle={styles.title}
      messageStyle={styles.message}
      tryAgainBtnStyle={{ backgroundColor: theme.PRIMARY_COLOR }}
      routeName={modalViews.noInternetModalPopup}
      uniqueModalId="NoInternetModal"
      autoHideDialogue={false}
      testID="vw_no_internet_modal"
    />
  );
}

const styles = StyleSheet.create({
  image: { width: '100%', height: widthPercent(60), marginTop: 0 },
  // The texts are 4 % apart already.
  title: {
    marginTop: widthPercent(2),
    paddingVertical: widthPercent(5),
    fontSize: widthPercent(8),
    lineHeight: widthPercent(11),
    color: theme.PRIMARY_COLOR,
  },
  message: {
    marginTop: -widthPercent(0.5),
    fontSize: widthPercent(4),
    color: noInternetModalStyles.MESSAGE_TXT_COLOR,
  },
});
