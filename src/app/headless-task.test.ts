import { backgroundFetch } from '#/platform/background-fetch';
import { backgroundSync } from '#/sync/background-sync';
import { HeadlessTask } from './headless-task';

jest.mock('#/sync/background-sync', () => ({ backgroundSync: jest.fn() }));
jest.mock('#/platform/background-fetch', () => ({ backgroundFetch: { finish: jest.fn() } }));

const sync = jest.mocked(backgroundSync);
const finish = jest.mocked(backgroundFetch.finish);

beforeEach(() => jest.clearAllMocks());

test.each([
  ['a sync that works', false, async () => ({ success: true }), 1],
  ['a sync that fails', false, async () => Promise.reject(new Error('no room')), 1],
  ['a run that comes too late', true, async () => ({ success: true }), 0],
])('%s is reported as finished once', async (_, timeout, run, syncs) => {
  sync.mockImplementation(run);
  finish.mockImplementation(() => {
    throw new Error('unknown task');
  });
  await expect(HeadlessTask({ taskId: 'a', timeout })).resolves.toBeUndefined();
  expect(sync).toHaveBeenCalledTimes(syncs);
  expect(finish.mock.calls).toEqual([['a']]);
});
