import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { OverlayModal } from '#/components/kit/OverlayModal';
import { Text } from '#/components/kit/Text';
import { COLOR, color } from '#/components/kit/theme/colors';
import { NotoSansBold, NotoSansSemiBold } from '#/components/kit/theme/fonts';
import { ConfirmationModalPopup } from '#/components/shared/ConfirmationModal';
import { AppImagesId } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { useTranslate } from '#/i18n/use-translate';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/frame';

interface LogoutModalProps {
  translate: ReturnType<typeof useTranslate>['Translate'];
  showConfirmationPopUp: boolean;
  closeConfirmationModal: () => void;
  logout: () => void;
  isLogoutFooterContainerStyle: boolean;
  isIncreaseLineHeightForText: boolean;
}

/** Asks before a press on the way out signs the user out. */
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
      <OverlayModal
        visible
        onRequestClose={closeConfirmationModal}
        renderBody={() => (
          <NewConfirmationModalPopup
            translate={translate}
            closeConfirmationModal={closeConfirmationModal}
            onConfirm={logout}
          />
        )}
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
      tryAgainBtnStyle={styles.classicConfirm}
      tryAgainBtnTxt={styles.confirmText}
      cancelBtnTextStyle={styles.blue}
      footerContainer={isLogoutFooterContainerStyle && styles.wide}
      testID="logout_confirmation"
    />
  );
}

type BodyProps = Pick<LogoutModalProps, 'closeConfirmationModal' | 'translate'> & {
  onConfirm: () => void;
};

function NewConfirmationModalPopup({ closeConfirmationModal, onConfirm, translate }: BodyProps) {
  return (
    <View style={styles.body} testID="logout_confirmation">
      <appImages.WarningIcon width={widthPercent(12)} height={widthPercent(12)} />
      <Text role="heading" style={styles.newQuestion}>
        {translate.AccountView_log_out_confirmation}
      </Text>
      <Button
        title={translate.AccountView_log_out}
        onPress={() => onConfirm()}
        style={styles.primary}
        textStyle={styles.primaryText}
        testID="btn_logout_confirm"
      />
      <Button
        title={translate.Transfer_points_cancel_btn}
        onPress={() => closeConfirmationModal()}
        style={styles.secondary}
        textStyle={styles.secondaryText}
        loadingColor={COLOR.PRIMARY_BLUE}
        testID="btn_logout_cancel"
      />
    </View>
  );
}

const pill = {
  minHeight: 48,
  borderWidth: 1,
  borderColor: COLOR.PRIMARY_BLUE,
  borderRadius: widthPercent(25),
} as const;

const styles = StyleSheet.create({
  blue: { color: COLOR.PRIMARY_BLUE },
  question: {
    fontSize: widthPercent(7.5),
    lineHeight: widthPercent(8.5),
    color: color._171717,
  },
  // Some scripts have signs above and below their letters.
  highLines: { lineHeight: widthPercent(10) },
  classicConfirm: { backgroundColor: COLOR.PRIMARY_BLUE },
  confirmText: { color: color._WHITE },
  wide: { width: '100%' },

  body: { alignItems: 'center', gap: widthPercent(4) },
  newQuestion: {
    textAlign: 'center',
    fontFamily: NotoSansBold,
    fontSize: widthPercent(5),
    lineHeight: widthPercent(7),
    color: color._171717,
  },
  primary: { ...pill, backgroundColor: COLOR.PRIMARY_BLUE },
  primaryText: { fontFamily: NotoSansSemiBold, color: color._WHITE },
  secondary: { ...pill, backgroundColor: color._WHITE },
  secondaryText: { fontFamily: NotoSansSemiBold, color: COLOR.PRIMARY_BLUE },
});
