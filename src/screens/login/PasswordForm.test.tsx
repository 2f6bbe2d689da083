import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { PasswordForm } from './PasswordForm';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('#/platform/interactions', () => ({ afterInteractions: (step: () => void) => step() }));

const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

test('a password that was taken is not sent again by a press on the closing page', async () => {
  const send = jest.fn().mockResolvedValueOnce('').mockResolvedValue(undefined);
  renderInApp(<PasswordForm submitBtnTitle="Save" userId="0211234567" onSubmit={send} />);
  for (const name of ['new', 'confirm']) {
    fireEvent.changeText(screen.getByTestId(`txt_${name}_password-input-field`), 'Harbour2027!');
    await settle();
  }
  const press = async () => {
    fireEvent(screen.getByTestId('txt_new_password-input-field'), 'submitEditing');
    await settle();
  };
  // Nobody has judged the first one.
  await press();
  await press();
  expect(send).toHaveBeenCalledTimes(2);
  await press();
  expect(send).toHaveBeenCalledTimes(2);
});
