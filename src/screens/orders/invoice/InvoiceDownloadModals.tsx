import { StyleSheet } from 'react-native';
import { FastImage } from '#/components/display/FastImage';
import { Icon } from '#/components/display/Icon';
import {
  ClearAllConfirmation,
  type ClearAllConfirmationProps,
} from '#/components/popups/ClearAllConfirmation';
import { color } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import type { TranslationResult } from '#/i18n/translation';
import { square, widthPercent } from '#/utils/viewport';
import type { useOrderHistoryDownload } from './use-order-history-download';

interface InvoiceDownloadModalsProps extends ReturnType<typeof useOrderHistoryDownload> {
  translate: TranslationResult['Translate'];
}

/** Asks whether to download an invoice, and shows an error if that fails. */
export function InvoiceDownloadModals({
  getLinkStatus,
  downloadInvoiceFail,
  orderDetails: { number, date, status, title },
  translate,
  handleDownloadInvoice,
  handleCloseModal,
  handleGenerateInvoiceLink,
}: InvoiceDownloadModalsProps) {
  const { getAppImagesById } = useAppImage();
  return (
    <>
      <ClearAllConfirmation
        {...sheet}
        show={getLinkStatus.success || downloadInvoiceFail}
        onClose={handleCloseModal}
        renderIcon={() => (
          <FastImage
            imagePath={getAppImagesById(AppImagesId.InvoiceIcon)}
            imageWrapperStyle={styles.picture}
            testID="Order_invoice_icon"
          />
        )}
        title={title}
        primaryBtnTitle={translate.Download_button_label}
        onPrimaryPress={handleDownloadInvoice}
        isShowWarningView={downloadInvoiceFail}
        warningIconType={Icon.Types.AntDesign}
        warningIconName="closecircleo"
        warningIconStyle={styles.warningIcon}
        warningTitle={translate.Download_warning_title}
        // Starts on a new line.
        warningSecondaryTitle={`\n${translate.Download_warning_secondary_title}`}
        warningStyle={styles.warning}
        showHelpLineBanner={downloadInvoiceFail}
        testID="invoice_download_success_modal"
      />
      <ClearAllConfirmation
        {...sheet}
        show={getLinkStatus.fail}
        onClose={handleCloseModal}
        iconType={Icon.Types.Ionicons}
        iconName="close-circle-outline"
        title={translate.Download_error_title}
        description={translate.Download_error_description}
        primaryBtnTitle={translate.No_Internet_Try_Again}
        onPrimaryPress={() => void handleGenerateInvoiceLink(number, date, status)}
        showHelpLineBanner
        testID="invoice_download_fail_modal"
      />
    </>
  );
}

const styles = StyleSheet.create({
  picture: square(widthPercent(18)),
  warning: {
    justifyContent: 'flex-start',
    paddingHorizontal: widthPercent(3),
    backgroundColor: color._FCEBEA,
  },
  warningIcon: { color: color._DA291C },
  helpline: { alignItems: 'center' },
});

/** Props that both sheets share: one button for an action, and a close button. */
const sheet: Partial<ClearAllConfirmationProps> = {
  isColumnStyleClearBasketModal: true,
  isCallHelpLine: true,
  titleWithHeading: true,
  helplineContainer: styles.helpline,
};
