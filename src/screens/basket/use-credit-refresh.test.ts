import { act } from '@testing-library/react-native';
import { creditManagementAPICallTime } from '#/constants';
import { renderHookInApp } from '#/testing/render';
import { useCreditRefresh } from './use-credit-refresh';

let mockIsFocused = true;
const mockLoad = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));
jest.mock('#/hooks/stores/use-store', () => ({
  useStore: () => ({ getCreditManagementData: mockLoad }),
}));
jest.mock('#/utils/stores', () => ({
  ...jest.requireActual('#/utils/stores'),
  isEligibleForCreditManagement: () => true,
}));

test('the credit is reloaded while the basket is visible, otherwise on the next visit', () => {
  jest.useFakeTimers();
  const watch = renderHookInApp(useCreditRefresh, { store: { currentStore: { storeId: 'A' } } });
  const pass = (loads: number) =>
    act(() => jest.advanceTimersByTime(loads * creditManagementAPICallTime));
  const go = (isFocused: boolean) => {
    mockIsFocused = isFocused;
    watch.rerender(undefined);
  };
  expect(mockLoad).toHaveBeenCalledTimes(1);
  pass(2);
  expect(mockLoad).toHaveBeenCalledTimes(3);
  go(false);
  pass(5);
  expect(mockLoad).toHaveBeenCalledTimes(3);
  go(true);
  expect(mockLoad).toHaveBeenCalledTimes(4);
  go(false);
  go(true);
  expect(mockLoad).toHaveBeenCalledTimes(4);
});
