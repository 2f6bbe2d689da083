import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ContentTag, IMAGE_TYPE } from '#/constants';
import { showAlert } from '#/platform/alert';
import { files } from '#/platform/files';
import { renderInApp } from '#/testing/render';
import { KeyTipsView } from './KeyTipsView';

jest.mock('#/platform/video', () => ({}));
jest.mock('#/platform/alert');
jest.mock('#/platform/files');

const address = 'https://example.com/files/Cold%20drinks.pdf';

const tip = {
  id: 'cold',
  tags: [ContentTag.KEY_TIPS_ID],
  title: { en: 'Cold drinks' },
  images: [{ image: 'https://example.com/small.png', imageType: IMAGE_TYPE.THUMBNAIL }],
  attachment: [{ attachmentUrl: address, attachmentInfo: { title: { en: 'Read it later' } } }],
};

test('a tip has a document, which is only saved if the server has the file', async () => {
  renderInApp(<KeyTipsView />, { global: { contentDataWithToken: [tip, { id: 'news' }] } });
  fireEvent.press(screen.getByText('Cold drinks'));
  const button = await screen.findByText('Read it later');

  jest.mocked(files.download).mockResolvedValueOnce({ status: 404, path: 'page' });
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
  expect(files.remove).toHaveBeenCalledWith('page');
  expect(files.save).not.toHaveBeenCalled();
  expect(files.download).toHaveBeenCalledTimes(1);

  jest.mocked(files.download).mockResolvedValueOnce({ status: 200, path: 'document' });
  jest.mocked(files.save).mockResolvedValueOnce('/tips.pdf');
  fireEvent.press(button);
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(2));
  expect(files.save).toHaveBeenCalledWith('document', 'Cold drinks.pdf');
  expect(showAlert).toHaveBeenLastCalledWith('Download Complete', 'File saved at /tips.pdf');
});
