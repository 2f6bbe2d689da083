import { environment } from '#/api/environment';
import { removeLocalItem, setLocalItem } from '#/api/storage';
import { apiCallForBulkUpdate, isWriteBackOffline, trackAnalysisOnline } from '#/api/write-back';
import { prepareWriteBackRequest } from '#/api/write-back-message';
import { openCipher } from '#/platform/cipher';
import * as connectivity from '#/platform/connectivity';
import { recheckWritebacks, refreshOfflineMode, track } from './write-back-queue';
import type { QueuedRow } from './write-back-table';

type Row = QueuedRow & { user: string };

const mockRows = new Map<string, Row>();
const mockModes = new Map<string, string>();

jest.mock('#/api/write-back', () => ({
  ...jest.requireActual('#/api/write-back'),
  isWriteBackOffline: jest.fn(),
  trackAnalysisOnline: jest.fn(),
  apiCallForBulkUpdate: jest.fn(),
}));
jest.mock('#/platform/cipher');
jest.mock('./write-back-table', () => ({
  addRow: async (user: string, row: Row) => void mockRows.set(row.message_id, { ...row, user }),
  readRows: async (user: string) => [...mockRows.values()].filter((row) => row.user === user),
  deleteRows: async (ids: string[]) => {
    for (const id of ids) mockRows.delete(id);
  },
  updateFailedCountMultiple: async (ids: string[]) => {
    for (const id of ids) mockRows.get(id)!.failed_count += 1;
  },
  deleteFailedRows: async () => {},
  readOfflineMode: async (sector: string, market: string) => mockModes.get(sector + market),
  setOfflineMode: async (sector: string, market: string, mode: string) =>
    void mockModes.set(sector + market, mode),
  getExistingAuth: async () => null,
  setNewAuth: async () => {},
}));

const sendList = jest.mocked(apiCallForBulkUpdate);
const checkInternet = jest.spyOn(connectivity, 'checkInternetStatus');

const createMessage = () =>
  prepareWriteBackRequest({
    version: '1',
    channel: 'Mobile',
    storeId: '500120',
    siteId: '10',
    agent: 'ios',
    currentDateTime: '2026-06-10 12:00:00',
  });

const signIn = (userId: string) => {
  setLocalItem('account.id', userId);
  setLocalItem('accessToken', `token of ${userId}`);
};

const finishRuns = () => jest.advanceTimersByTimeAsync(60_000);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockRows.clear();
  mockModes.clear();
  signIn('Mia');
  checkInternet.mockResolvedValue(true);
  jest.mocked(isWriteBackOffline).mockResolvedValue(true);
  jest.mocked(openCipher).mockResolvedValue({
    encrypt: async (text) => `sealed ${text}`,
    decrypt: async (text) => text.replace('sealed ', ''),
  });
  sendList.mockImplementation(async (messages) => messages.map(() => 200));
});
afterEach(async () => {
  await finishRuns();
  jest.useRealTimers();
});

test('messages wait for a connection, and are then sent once, in lists of five', async () => {
  checkInternet.mockResolvedValue(false);
  const messages = Array.from({ length: 7 }, createMessage);
  for (const message of messages) expect(await track(message)).toBeNull();
  await finishRuns();
  expect(sendList).not.toHaveBeenCalled();

  checkInternet.mockResolvedValue(true);
  await Promise.all([recheckWritebacks(), recheckWritebacks(), recheckWritebacks('retry')]);
  await finishRuns();
  expect(sendList.mock.calls.map(([list]) => list)).toEqual([
    messages.slice(0, 5),
    messages.slice(5),
  ]);
  expect(mockRows.size).toBe(0);
});

test('rejected and duplicate messages are removed; the others are sent again, but not endlessly', async () => {
  const messages = Array.from({ length: 4 }, createMessage);
  checkInternet.mockResolvedValue(false);
  for (const message of messages) await track(message);
  await finishRuns();
  checkInternet.mockResolvedValue(true);
  sendList.mockResolvedValueOnce([409, 500, 400]).mockRejectedValue(new Error('No response'));
  await recheckWritebacks();
  await finishRuns();
  expect([...mockRows.keys()]).toEqual([messages[1]?.messageId, messages[3]?.messageId]);
  expect(sendList).toHaveBeenCalledTimes(6);

  sendList.mockImplementation(async (list) => list.map(() => 202));
  await recheckWritebacks('retry');
  expect(mockRows.size).toBe(0);
});

test('each run sends one kind of message, and a retry sends all of them', async () => {
  checkInternet.mockResolvedValue(false);
  const [order, visit, ...heroes] = [
    {},
    { visitState: 'Cancelled' },
    { actionName: 'HeroSKU' },
    { actionName: 'Guarantee Hero SKU Products' },
  ].map((traits) => ({ ...createMessage(), traits }));
  const waiting = [order!, visit!, ...heroes];
  for (const message of waiting) await track(message);
  await finishRuns();
  checkInternet.mockResolvedValue(true);
  sendList.mockRejectedValue(new Error('No response'));

  await recheckWritebacks();
  expect(sendList.mock.calls.map(([list]) => list)).toEqual([heroes]);
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect([...mockRows.values()].map((row) => row.failed_count)).toEqual([6, 6, 6, 6]);

  sendList.mockClear();
  await recheckWritebacks('retry');
  expect(sendList.mock.calls.map(([list]) => list)).toEqual([heroes, [visit], [order]]);
});

test('the service’s queue setting is used until it is requested again', async () => {
  const request = jest.mocked(isWriteBackOffline);
  await refreshOfflineMode();
  request.mockResolvedValue(false);
  expect(await track(createMessage())).toBeNull();
  expect(request).toHaveBeenCalledTimes(1);
  await refreshOfflineMode();
  await track(createMessage());
  expect(jest.mocked(trackAnalysisOnline)).toHaveBeenCalledTimes(1);
  expect(request).toHaveBeenCalledTimes(2);
});

test("the sales representatives' build signs its lists itself, and needs no user token", async () => {
  Object.assign(environment, { TESSARO_APP_NAME: 'qiv', TESSARO_SIGNING_KEY: 'key' });
  removeLocalItem('accessToken');
  expect(await track(createMessage())).toBeNull();
  await finishRuns();
  expect(sendList.mock.calls).toEqual([
    [[expect.anything()], expect.stringMatching(/^eyJ.+\..+\./)],
  ]);
  Object.assign(environment, { TESSARO_APP_NAME: '', TESSARO_SIGNING_KEY: '' });
});

test("a message is sent with the token of the user who created it, and a damaged one doesn't delay others", async () => {
  checkInternet.mockResolvedValue(false);
  const [message, damaged] = [createMessage(), createMessage()];
  await track(message);
  await track(damaged);
  mockRows.get(damaged.messageId)!.ingest_obj = 'sealed {';
  await finishRuns();
  checkInternet.mockResolvedValue(true);

  signIn('Tom');
  await recheckWritebacks();
  expect(sendList).not.toHaveBeenCalled();
  signIn('Mia');
  await recheckWritebacks();
  expect(sendList.mock.calls).toEqual([[[message], 'token of Mia']]);
});

test.each([
  ['the service takes them', () => jest.mocked(isWriteBackOffline).mockResolvedValue(false)],
  ['nobody is known', () => setLocalItem('account.id', '')],
])('messages are sent immediately when %s', async (_, prepare) => {
  prepare();
  const reply = { data: { createRecommendationB2BWB: true } };
  jest.mocked(trackAnalysisOnline).mockResolvedValueOnce(reply);
  expect(await track(createMessage())).toBe(reply);
  expect(mockRows.size).toBe(0);
});
