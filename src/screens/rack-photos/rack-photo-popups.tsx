import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { Modal } from '#/components/popups/Modal';
import { QuestionModal } from '#/components/popups/QuestionModal';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { heightPercent, widthPercent } from '#/utils/viewport';
import type { VisualCheck } from './use-execution-visual-check';

interface PopupProps extends VisualCheck {
  translate: TranslationResult['Translate'];
}

export function RemovePhotoModal({ translate, ...check }: PopupProps) {
  return (
    <QuestionModal
      visible={check.showRemovePhoto}
      onRequestClose={check.handleModalClose}
      icon={{
        iconType: Icon.Types.FontAwesome,
        iconName: 'trash-o',
        iconColor: color._DA291C,
        iconContainerStyle: styles.bin,
      }}
      title={translate.SmartOrderRemoveTitle}
      text={translate.SmartOrderRemoveSubtitle}
      answers={[
        { title: translate.SmartOrderRemoveDelete, onPress: check.handleRemovePhoto },
        { title: translate.SmartOrderRemoveCancel, onPress: check.handleModalClose },
      ]}
    />
  );
}

/** Thanks the user for the photos. Closing it always leads to the home screen. */
export function SubmittedPhotoModal({ handleClose, submitModalVisible, translate }: PopupProps) {
  return (
    <Modal
      visible={submitModalVisible}
      onCloseModal={handleClose}
      renderStickyButton={() => (
        <Button
          variant="secondary"
          title={translate.SmartOrderSubmitHomepage}
          onPress={handleClose}
          mainContainer={styles.foot}
          testID="btn_smart_order_home"
        />
      )}
    >
      <View style={styles.thanks}>
        <Text role="heading" style={styles.thanksTitle}>
          {translate.SmartOrderThankYou}
        </Text>
        <Text style={styles.thanksText}>{translate.SmartOrderSubmitSubtext}</Text>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  bin: { backgroundColor: color._FCEBEA },
  foot: { paddingHorizontal: widthPercent(6) },
  thanks: {
    justifyContent: 'center',
    gap: widthPercent(3),
    minHeight: heightPercent(60),
    paddingHorizontal: widthPercent(4),
  },
  thanksTitle: { textAlign: 'center', ...typography('DomineBold', [8, 11], color._WHITE) },
  thanksText: { textAlign: 'center', ...typography('SourceSansProRegular', 'h6', color._WHITE) },
});
