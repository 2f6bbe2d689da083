import { ContentAPI } from '#/api/endpoints/content';
import { sendRequest } from '#/api/http';
import { setLocalItem } from '#/api/storage';
import { backgroundFetch } from '#/platform/background-fetch';
import { identityClient } from '#/platform/identity';
import { backgroundSync } from '#/sync/background-sync';
import { HeadlessTask } from './headless-task';

jest.mock('#/api/http', () => ({ ...jest.requireActual('#/api/http'), sendRequest: jest.fn() }));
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

test('an expired token is renewed, though no screen is there', async () => {
  setLocalItem('accessToken', 'old');
  jest.spyOn(identityClient, 'createConfig').mockResolvedValue();
  const tokens = { access_token: 'new' } as Awaited<
    ReturnType<typeof identityClient.refreshTokens>
  >;
  jest.spyOn(identityClient, 'refreshTokens').mockResolvedValue(tokens);
  jest.mocked(sendRequest).mockImplementation(async ({ headers }) => {
    const status = headers.authorization === 'Bearer new' ? 200 : 401;
    return { status, data: { data: [] }, request: { url: '' } };
  });
  const statuses: unknown[] = [];
  sync.mockImplementation(async () => {
    statuses.push((await ContentAPI.getAllContent({ TOKEN: 'old' })).status);
    return { success: true };
  });
  await HeadlessTask({ taskId: 'a', timeout: false });
  expect(statuses).toEqual([200]);
});
