import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ToastProvider, useToast } from './ToastProvider';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const advanceTime = (time: number) => act(() => jest.advanceTimersByTime(time));

function ToastButton({ message }: { message: string }) {
  const { showToast } = useToast();
  return <Text onPress={() => showToast({ type: 'info', message })}>{`Raise ${message}`}</Text>;
}

test('a new toast replaces the previous one, and is shown for its full duration', () => {
  render(
    <ToastProvider>
      <ToastButton message="A" />
      <ToastButton message="B" />
    </ToastProvider>,
  );
  fireEvent.press(screen.getByText('Raise A'));
  advanceTime(1_000);
  fireEvent.press(screen.getByText('Raise B'));
  advanceTime(2_900);
  expect(screen.queryByText('A')).toBeNull();
  expect(screen.getByText('B')).toBeTruthy();
  advanceTime(1_000);
  expect(screen.queryByText('B')).toBeNull();
});
