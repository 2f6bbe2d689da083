import { StyleSheet } from 'react-native';
import { ConfirmationModalPopup } from '#/components/popups/ConfirmationModal';
import { QuestionModal } from '#/components/popups/QuestionModal';
import { COLOR, color } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface LogoutModalProps {
  translate: ReturnType<typeof useTranslate>['Translate'];
  showConfirmationPopUp: boolean;
  closeConfirmationModal: () => void;
  logout: () => void;
  isLogoutFooterContainerStyle: boolean;
  isIncreaseLineHeightForText: boolean;
}

export function LogoutModal({
  translate,
  showConfirmationPopUp,
  closeConfirmationModal,
  logout,
  isLogoutFooterContainerStyle,
  isIncreaseLineHeightForText,
}: LogoutModalProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { getAppImagesById } = useAppImage();
  if (!showConfirmationPopUp) return null;
  if (isNewDesignEnabled) {
    return (
      <QuestionModal
        visible
        onRequestClose={closeConfirmationModal}
        title={translate.AccountView_log_out_confirmation}
        answers={[
          { title: translate.AccountView_log_out, onPress: logout },
          { title: translate.Transfer_points_cancel_btn, onPress: closeConfirmationModal },
        ]}
      />
    );
  }
  return (
    <ConfirmationModalPopup
      visible
      onCloseModal={closeConfirmationModal}
      imgSourceUrl={getAppImagesById(AppImagesId.HeartBrokenImage)}
      headerText={translate.AccountView_log_out_confirmation}
      confirmationText={translate.AccountView_confirmation_yes}
      onConfirm={logout}
      footerText={translate.AccountView_confirmation_cancel}
      onFooterLinkBtnPress={closeConfirmationModal}
      showHelpLineBanner
      popUpBackgroundColor={color._F2F8FD}
      titleStyle={[styles.question, isIncreaseLineHeightForText && styles.highLines]}
      cancelBtnTextStyle={styles.blue}
      footerContainer={isLogoutFooterContainerStyle && styles.wide}
      testID="logout_confirmation"
    />
  );
}

const styles = StyleSheet.create({
  blue: { color: COLOR.PRIMARY_BLUE },
  question: {
    fontSize: widthPercent(7.5),
    lineHeight: widthPercent(8.5),
    color: color._171717,
  },
  // Leaves room for scripts with marks above and below their letters.
  highLines: { lineHeight: widthPercent(10) },
  wide: { width: '100%' },
});
