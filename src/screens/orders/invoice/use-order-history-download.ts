import { useState } from 'react';
import { ORDER_STATUS } from '#/constants';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useGlobal } from '#/hooks/app/use-global';
import { fetchFile } from '#/hooks/device/fetch-file';
import { saveFileToDevice } from '#/hooks/device/save-file-to-device';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useTranslate } from '#/i18n/use-translate';
import { getInvoiceDownloadLinkAction } from '#/state/order/services';
import { wait } from '#/utils/deferred';

/**
 * Milliseconds before the download starts, so that the sheet with its button has closed when the
 * system's share sheet opens.
 */
const closingTimeMs = 1000;

interface InvoiceOrder {
  number: string;
  /** Date of the order, as the history shows it. */
  date: string;
  status: string;
  /** Title of the sheet that offers the download. */
  title: string;
}

const noOrder: InvoiceOrder = { number: '', date: '', status: '', title: '' };
const noStatus = { success: false, fail: false };

/** Downloads the invoice of an order, or the credit note of a return. Only one at a time. */
export function useOrderHistoryDownload() {
  const { Translate } = useTranslate();
  const { dispatchApi, getToken } = useReduxApi();
  const { handleLoadingStart, handleLoadingStop } = useGlobal();
  const [link, setLink] = useState('');
  const [orderDetails, setOrderDetails] = useState(noOrder);
  /** Whether the last request for the address of an invoice has succeeded or failed. */
  const [getLinkStatus, setLinkStatus] = useState(noStatus);
  const [downloadInvoiceFail, setDownloadFail] = useState(false);

  const { submit: handleGenerateInvoiceLink } = useSubmission(
    async (number: string, date: string, status: string) => {
      const isReturn = status.toLowerCase() === ORDER_STATUS.RETURN;
      const label = isReturn ? Translate.Credit_note_label : Translate.View_invoice_button_label;
      setLinkStatus(noStatus);
      setDownloadFail(false);
      setOrderDetails({ number, date, status, title: `${label} ${date}` });
      const response = await dispatchApi(getInvoiceDownloadLinkAction, { orderNumber: number });
      if (response) setLink(response.invoiceDownloadUrl ?? '');
      setLinkStatus({ success: Boolean(response), fail: !response });
    },
  );

  const saveInvoice = async (): Promise<boolean> => {
    const name = `${orderDetails.number}.pdf`;
    try {
      const path = await fetchFile(link, name, await getToken());
      if (!path) return false;
      return await saveFileToDevice({
        sourcePath: path,
        fileName: name,
        successTitle: Translate.OrderHistory_Invoice_PDFDownload_success,
        failedTitle: Translate.OrderHistory_Invoice_PDFDownload_failed,
        isShowFailedAlert: false,
      });
    } catch {
      return false;
    }
  };

  const { submit: handleDownloadInvoice } = useSubmission(async () => {
    setLinkStatus(noStatus);
    setDownloadFail(false);
    handleLoadingStart();
    await wait(closingTimeMs);
    const isSaved = link !== '' && (await saveInvoice());
    handleLoadingStop();
    setDownloadFail(!isSaved);
  });

  return {
    orderDetails,
    getLinkStatus,
    downloadInvoiceFail,
    handleGenerateInvoiceLink,
    handleDownloadInvoice,
    handleCloseModal: () => {
      setDownloadFail(false);
      setLinkStatus(noStatus);
    },
  };
}
