import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { square, widthPercent } from '#/utils/viewport';
import { ClearAllConfirmation, type ClearAllConfirmationProps } from './ClearAllConfirmation';
import { ConfirmationModalPopup, type ConfirmationProps } from './ConfirmationModal';

interface SuccessFailureModalProps {
  showSuccess?: boolean;
  showFailure?: boolean;
  imgSourceUrl?: string | null;
  onCloseSuccess?: () => void;
  onCloseFailure?: () => void;
  /** Called by the first button of a failure; without it the button closes the sheet. */
  onRetry?: () => void;
  /** Called by the second button of a failure. */
  onContinueErrorModal?: () => void;
  successTranslate?: Pick<
    ConfirmationProps,
    'headerText' | 'confirmationText' | 'messageText' | 'secondryMessageText'
  >;
  failureTranslate?: Pick<
    ClearAllConfirmationProps,
    'title' | 'description' | 'primaryBtnTitle' | 'secondaryBtnTitle'
  >;
  buttonWithRightArrow?: boolean;
  messageStyle?: StyleProp<TextStyle>;
  secondaryMessageStyle?: StyleProp<TextStyle>;
}

/** Shows the result of an activity. */
export function SuccessFailureModal({
  showSuccess = false,
  showFailure = false,
  imgSourceUrl,
  onCloseSuccess,
  onCloseFailure,
  onRetry,
  onContinueErrorModal,
  successTranslate,
  failureTranslate,
  buttonWithRightArrow,
  messageStyle,
  secondaryMessageStyle,
}: SuccessFailureModalProps) {
  return (
    <>
      <ConfirmationModalPopup
        {...successTranslate}
        visible={showSuccess}
        imgSourceUrl={imgSourceUrl}
        onConfirm={onCloseSuccess}
        onCloseModal={onCloseSuccess}
        buttonWithRightArrow={buttonWithRightArrow}
        descriptionNumberOfLines={0}
        imageStyle={styles.image}
        headerStyle={{ marginTop: widthPercent(4) }}
        messageStyle={[styles.message, messageStyle]}
        secondaryMessageStyle={[styles.message, styles.secondMessage, secondaryMessageStyle]}
        testID="vw_success_confirmation_modal"
      />
      <ClearAllConfirmation
        {...failureTranslate}
        show={showFailure}
        onClose={onCloseFailure}
        isCallHelpLine={onRetry !== undefined}
        onPrimaryPress={onRetry}
        onContinue={onContinueErrorModal}
        iconType={Icon.Types.Ionicons}
        iconName="close-circle-outline"
        titleWithHeading
        showHelpLineBanner
        isColumnStyleClearBasketModal
        testID="vw_failure_modal"
      />
    </>
  );
}

const styles = StyleSheet.create({
  image: { ...square(widthPercent(56.25)), marginBottom: widthPercent(15) },
  message: { ...typography('DomineBold', [5, 8], color._WHITE), letterSpacing: -1 },
  secondMessage: { fontSize: widthPercent(7), color: color._FFE14B },
});
