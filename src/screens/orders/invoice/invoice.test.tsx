import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getDownloadInvoiceLink } from '#/api/endpoints/orders';
import { Text } from '#/components/display/Text';
import { useTranslate } from '#/i18n/use-translate';
import { files } from '#/platform/files';
import { renderInApp } from '#/testing/render';
import { InvoiceDownloadModals } from './InvoiceDownloadModals';
import { useOrderHistoryDownload } from './use-order-history-download';

jest.mock('#/platform/files', () => ({
  files: { download: jest.fn(), save: jest.fn(), remove: jest.fn() },
}));

const getLink = jest.spyOn(getDownloadInvoiceLink, 'getInvoicePdfDownloadLink');
const createResponse = (data: { success: boolean; invoiceDownloadUrl?: string }) => ({
  status: 200 as const,
  data,
  request: { url: '' },
});

function Order({ status }: { status: string }) {
  const { Translate } = useTranslate();
  const download = useOrderHistoryDownload();
  const press = () => void download.handleGenerateInvoiceLink('4711', '3 May', status);
  return (
    <>
      <Text onPress={press}>Open</Text>
      <InvoiceDownloadModals {...download} translate={Translate} />
    </>
  );
}

function open(status = 'delivered') {
  jest.clearAllMocks();
  renderInApp(<Order status={status} />);
  fireEvent.press(screen.getByText('Open'));
}

const link = { success: true, invoiceDownloadUrl: 'https://files.example/a' };

test('after an error the link is requested again, or the file is downloaded again', async () => {
  getLink
    .mockResolvedValueOnce(createResponse({ success: false }))
    .mockResolvedValue(createResponse(link));
  jest.mocked(files.download).mockResolvedValueOnce({ status: 404, path: 'a' });
  jest.mocked(files.download).mockResolvedValueOnce({ status: 200, path: 'b' });
  jest.mocked(files.save).mockResolvedValue('/invoice.pdf');
  open();
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByRole('heading', { name: 'Invoice 3 May' });
  expect(getLink.mock.calls.map(([{ orderNumber }]) => orderNumber)).toEqual(['4711', '4711']);

  fireEvent.press(screen.getByRole('button', { name: 'Download' }));
  await screen.findByText(/^The download didn’t work/);
  expect(files.save).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Download' }));
  await waitFor(() => expect(files.save).toHaveBeenCalledWith('b', '4711.pdf'));
  expect(screen.queryByRole('button', { name: 'Download' })).toBeNull();
  expect(getLink).toHaveBeenCalledTimes(2);
});

test('the credit note of a return has its own title, and a missing address is an error', async () => {
  getLink.mockResolvedValue(createResponse({ success: true, invoiceDownloadUrl: '' }));
  open('RETURN');
  await screen.findByRole('heading', { name: 'Credit note 3 May' });
  fireEvent.press(screen.getByRole('button', { name: 'Download' }));
  await screen.findByText(/^The download didn’t work/);
  expect(files.download).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByRole('heading')).toBeNull();
});
