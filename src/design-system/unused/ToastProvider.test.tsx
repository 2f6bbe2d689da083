import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ToastProvider, useToast } from './ToastProvider';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

function Raise({ message }: { message: string }) {
  const { showToast } = useToast();
  return <Text onPress={() => showToast({ type: 'info', message })}>{`Raise ${message}`}</Text>;
}

test('a new toast replaces the previous one, and is shown for its full duration', () => {
  render(
    <ToastProvider>
      <Raise message="A" />
      <Raise message="B" />
    </ToastProvider>,
  );
  fireEvent.press(screen.getByText('Raise A'));
  pass(1_000);
  fireEvent.press(screen.getByText('Raise B'));
  pass(2_900);
  expect(screen.queryByText('A')).toBeNull();
  expect(screen.getByText('B')).toBeTruthy();
  pass(1_000);
  expect(screen.queryByText('B')).toBeNull();
});
