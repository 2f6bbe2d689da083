import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { H6 } from '#/components/kit/H6';
import { Icon } from '#/components/kit/Icon';
import { Modal } from '#/components/kit/Modal';
import { OverlayModal } from '#/components/kit/OverlayModal';
import { Text } from '#/components/kit/Text';
import { color, theme } from '#/components/kit/theme/colors';
import {
  DomineBold,
  SourceSansProRegular,
  SourceSansProSemiBold,
} from '#/components/kit/theme/fonts';
import type { TranslationResult } from '#/i18n/translation';
import { heightPercent, widthPercent } from '#/utils/frame';
import type { VisualCheck } from './use-execution-visual-check';

interface PopupProps extends VisualCheck {
  translate: TranslationResult['Translate'];
}

/** Asks before a photo goes. */
export function RemovePhotoModal({ translate, ...check }: PopupProps) {
  return (
    <OverlayModal
      visible={check.showRemovePhoto}
      onRequestClose={check.handleModalClose}
      renderBody={() => (
        <View style={styles.question}>
          <Icon
            type={Icon.Types.FontAwesome}
            name="trash-o"
            size={widthPercent(12)}
            color={color._DA291C}
          />
          <H6 style={styles.title}>{translate.SmartOrderRemoveTitle}</H6>
          <Text style={styles.text}>{translate.SmartOrderRemoveSubtitle}</Text>
          <Button
            title={translate.SmartOrderRemoveDelete}
            onPress={check.handleRemovePhoto}
            style={[styles.button, styles.mainButton]}
            textStyle={styles.mainText}
            testID="btn_remove_photo"
          />
          <Button
            title={translate.SmartOrderRemoveCancel}
            onPress={check.handleModalClose}
            style={styles.button}
            textStyle={styles.secondText}
            testID="btn_keep_photo"
          />
        </View>
      )}
    />
  );
}

/** Thanks for the photos; each way out of it leads to the home screen. */
export function SubmittedPhotoModal({ handleClose, submitModalVisible, translate }: PopupProps) {
  return (
    <Modal
      visible={submitModalVisible}
      onCloseModal={handleClose}
      renderStickyButton={() => (
        <Button
          title={translate.SmartOrderSubmitHomepage}
          onPress={handleClose}
          mainContainer={styles.foot}
          style={styles.button}
          textStyle={styles.secondText}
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
  question: { alignItems: 'center', gap: widthPercent(3), paddingTop: widthPercent(4) },
  title: { textAlign: 'center', fontFamily: DomineBold, color: color._171717 },
  text: {
    textAlign: 'center',
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4.2),
    lineHeight: widthPercent(6),
    color: color._171717,
  },
  button: {
    borderWidth: 1,
    borderColor: theme.PRIMARY_COLOR,
    borderRadius: widthPercent(25),
    backgroundColor: color._WHITE,
  },
  mainButton: { backgroundColor: theme.PRIMARY_COLOR },
  mainText: { fontFamily: SourceSansProSemiBold, color: color._WHITE },
  secondText: { fontFamily: SourceSansProSemiBold, color: theme.PRIMARY_COLOR },
  foot: { paddingHorizontal: widthPercent(6) },
  thanks: {
    justifyContent: 'center',
    gap: widthPercent(3),
    minHeight: heightPercent(60),
    paddingHorizontal: widthPercent(4),
  },
  thanksTitle: {
    textAlign: 'center',
    fontFamily: DomineBold,
    fontSize: widthPercent(8),
    lineHeight: widthPercent(11),
    color: color._WHITE,
  },
  thanksText: {
    textAlign: 'center',
    fontFamily: SourceSansProRegular,
    fontSize: widthPercent(4.5),
    lineHeight: widthPercent(6.5),
    color: color._WHITE,
  },
});
