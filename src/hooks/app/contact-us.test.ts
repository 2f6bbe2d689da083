import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';
import { onHandleContactUs } from './contact-us';

jest.mock('#/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('#/platform/links', () => ({ links: { open: jest.fn() } }));

test('an alert is shown if no mail app can be opened', async () => {
  const request = {
    loginStatus: false,
    registrationFlowWithCRNAndCustomerID: true,
    url: 'mailto:help@trevalo.example',
    Translate: {
      Helpline_contact_us_failure_title: 'Sorry',
      Helpline_contact_us_failure_message: 'No mail',
    },
    RedirectToView: jest.fn(),
    views: { userFeedback: 'feedback' },
    onCloseModal: jest.fn(),
  };
  jest.mocked(links.open).mockRejectedValueOnce(new Error('no app'));
  await onHandleContactUs(request);
  expect(showAlert).toHaveBeenCalledWith('Sorry', 'No mail');
  expect(request.RedirectToView).not.toHaveBeenCalled();

  await onHandleContactUs({ ...request, loginStatus: true });
  expect(request.onCloseModal).toHaveBeenCalledTimes(1);
  expect(request.RedirectToView).toHaveBeenCalledWith('feedback');
});
