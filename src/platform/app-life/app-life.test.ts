import { reloadAppAsync } from 'expo';
import { appLife } from '.';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn(async () => {}) }));

test('what is saved when the app is left is saved before a restart', async () => {
  const saved: string[] = [];
  const stop = appLife.onStateChange((state) => {
    expect(reloadAppAsync).not.toHaveBeenCalled();
    saved.push(state);
  });
  await appLife.restart();
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  stop();
  await appLife.restart();
  expect(saved).toEqual(['background']);
});
