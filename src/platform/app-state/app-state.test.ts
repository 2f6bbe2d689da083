import { reloadAppAsync } from 'expo';
import { appState } from './';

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
