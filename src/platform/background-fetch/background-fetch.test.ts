import { addExpirationListener } from 'expo-background-task';
import { defineTask } from 'expo-task-manager';
import { backgroundFetch } from '.';

const run = (eventId: string) =>
  jest.mocked(defineTask).mock.calls[0]?.[1]({
    data: {},
    error: null,
    executionInfo: { eventId, taskName: 'background-fetch' },
  });

test('a run ends when it is reported as finished; the running app takes precedence over the headless task', async () => {
  const headless = jest.fn(async () => {});
  backgroundFetch.registerHeadlessTask(headless);
  const first = run('1');
  expect(headless).toHaveBeenCalledWith({ taskId: '1', timeout: false });
  jest.mocked(addExpirationListener).mock.calls[0]?.[0]();
  expect(headless).toHaveBeenLastCalledWith({ taskId: '1', timeout: true });
  backgroundFetch.finish('1');
  await expect(first).resolves.toBe(1);

  const [onEvent, onTimeout] = [jest.fn(), jest.fn()];
  await backgroundFetch.configure({ minimumFetchInterval: 60 }, onEvent, onTimeout);
  const second = run('2');
  backgroundFetch.finish('2');
  await second;
  expect(onEvent).toHaveBeenCalledWith('2');
  expect(onTimeout).not.toHaveBeenCalled();
  expect(headless).toHaveBeenCalledTimes(2);
});
