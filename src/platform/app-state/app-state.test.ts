import { reloadAppAsync } from 'expo';
import { appState } from './';
import { appState as browser } from './index.web';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn(async () => {}) }));

test('data that is saved in the background is also saved before a restart', async () => {
  const saved: string[] = [];
  const stop = appState.onStateChange((state) => {
    expect(reloadAppAsync).not.toHaveBeenCalled();
    saved.push(state);
  });
  await appState.restart();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  stop();
  await appState.restart();
  expect(saved).toEqual(['background']);
});

test('in a browser the user is back when the page is visible again, but not after a look at another tab', () => {
  jest.useFakeTimers();
  const page = Object.assign(new EventTarget(), { hidden: false });
  Object.assign(globalThis, { document: page });
  const listener = jest.fn();
  const stop = browser.onStateChange(listener);
  const leaveFor = (seconds: number) => {
    for (const hidden of [true, false]) {
      page.hidden = hidden;
      page.dispatchEvent(new Event('visibilitychange'));
      if (hidden) jest.advanceTimersByTime(seconds * 1_000);
    }
  };
  for (const seconds of [1, 1, 1]) leaveFor(seconds);
  expect(listener).not.toHaveBeenCalled();
  leaveFor(3_600);
  expect(listener.mock.calls).toEqual([['active']]);
  stop();
  leaveFor(3_600);
  expect(listener).toHaveBeenCalledTimes(1);
  Reflect.deleteProperty(globalThis, 'document');
  jest.useRealTimers();
});
