import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { useToday } from './use-today';

afterEach(() => jest.useRealTimers());

test('the day changes at midnight, and when the user comes back to the app on another day', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 25, 23, 59) });
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const { result } = renderHook(useToday);
  const getDay = () => new Date(result.current).getDate();
  expect(getDay()).toBe(25);
  act(() => jest.advanceTimersByTime(60_000));
  expect(getDay()).toBe(26);

  // A phone that sleeps runs no timers.
  jest.setSystemTime(new Date(2026, 11, 28, 8));
  act(() => addListener.mock.calls.at(-1)?.[1]('active'));
  expect(getDay()).toBe(28);
});
