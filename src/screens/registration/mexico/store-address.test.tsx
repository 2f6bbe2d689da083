import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { renderInApp } from '#/testing/render';
import { getAddressText, MexicoStoreAddressModal } from './MexicoStoreAddressModal';

test('the question about the store stays open while the user reads the code in another app', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const onClose = jest.fn();
  const store = { storeId: '500777000', storeName: 'La Esquina' };
  renderInApp(
    <MexicoStoreAddressModal isVisible store={store} onClose={onClose} onConfirm={jest.fn()} />,
  );
  act(() => {
    for (const [, listener] of listen.mock.calls) listener('background');
  });
  expect(screen.getByText('La Esquina')).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();

  fireEvent.press(screen.getByTestId('store_address_close_button'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('an address has a line for each part that is not empty', () => {
  const addresses = { addressLine1: ' ', addressLine2: 'Local 4', city: 'Puebla' };
  expect(getAddressText({ addresses, postalCode: '72000' })).toBe('Local 4\nPuebla\n72000');
  expect(getAddressText({})).toBe('');
});
