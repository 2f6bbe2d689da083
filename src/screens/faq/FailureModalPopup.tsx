import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from '#/components/buttons/Button';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { FastImage } from '#/components/display/FastImage';
import { Text } from '#/components/display/Text';
import { HelplineCard } from '#/components/help/HelplineCard';
import { Modal } from '#/components/popups/Modal';
import { color, theme } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { square, widthPercent } from '#/utils/viewport';

interface FailureModalPopupProps {
  visible?: boolean;
  onCloseModal?: () => void;
  headerText?: string;
  messageText?: string;
  /** Address of the picture. */
  imageSourceUrl?: string;
  tryAgainText?: string;
  onTryAgain?: () => void;
  cancelButtonText?: string;
  onCancel?: () => void;
  showHelpLineBanner?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
  messageTextStyle?: StyleProp<TextStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  testID?: string;
}

/**
 * Shows an error over the whole screen, and where the user gets help. Its test ids still name the
 * password recovery, for which it was made.
 */
export function FailureModalPopup({
  headerText,
  messageText,
  imageSourceUrl,
  tryAgainText,
  onTryAgain,
  cancelButtonText,
  onCancel,
  showHelpLineBanner = false,
  headerTextStyle,
  messageTextStyle,
  imageStyle,
  ...modal
}: FailureModalPopupProps) {
  return (
    <Modal {...modal} popUpBackgroundColor={color._f2f8fd}>
      <View style={styles.content}>
        <Text role="heading" style={[styles.header, headerTextStyle]}>
          {headerText}
        </Text>
        <FastImage
          imagePath={imageSourceUrl}
          imageWrapperStyle={styles.picture}
          imageStyle={imageStyle}
          testID="password_recovery_fail_image"
        />
        <Text style={[styles.message, messageTextStyle]} testID="password_recovery_modal_help_text">
          {messageText}
        </Text>
        {Boolean(tryAgainText) && (
          <Button
            title={tryAgainText}
            onPress={() => onTryAgain?.()}
            variant="inverse"
            style={styles.button}
            textStyle={styles.buttonText}
            testID="password_recovery_modal_try_again"
          />
        )}
        {Boolean(cancelButtonText) && (
          <SecondaryLinkButton
            title={cancelButtonText}
            onPress={() => onCancel?.()}
            propTextStyle={styles.linkText}
            testID="btn_cancel"
          />
        )}
        {showHelpLineBanner && <HelplineCard containerStyle={styles.helpline} />}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: widthPercent(5),
    padding: widthPercent(5),
  },
  header: { textAlign: 'center', ...typography('DomineRegular', 'h2', theme.PRIMARY_COLOR) },
  picture: square(widthPercent(60)),
  message: { textAlign: 'center', ...typography('SourceSansProRegular', 'body', color._171717) },
  button: {
    alignSelf: 'stretch',
    minHeight: widthPercent(14),
    borderRadius: widthPercent(7),
    boxShadow: '0 4px 12px rgba(0, 115, 218, 0.24)',
  },
  buttonText: { fontSize: widthPercent(4.5) },
  linkText: { fontSize: widthPercent(4.5) },
  helpline: { width: widthPercent(90), marginTop: widthPercent(2), marginHorizontal: 0 },
});
