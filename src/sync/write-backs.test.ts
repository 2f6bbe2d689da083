import { setLocalItem } from '#/api/storage';
import { isWriteBackOffline, sendWriteBack, sendWriteBackList } from '#/api/write-back';
import { prepareWriteBackRequest } from '#/api/write-back-message';
import { openCipher } from '#/platform/cipher';
import * as connectivity from '#/platform/connectivity';
import type { QueuedRow } from './write-back-table';
import { recheckWritebacks, track } from './write-backs';

type Row = QueuedRow & { user: string };

const mockRows = new Map<string, Row>();

jest.mock('#/api/write-back');
jest.mock('#/platform/cipher');
jest.mock('./write-back-table', () => ({
  addRow: async (user: string, row: Row) => void mockRows.set(row.message_id, { ...row, user }),
  readRows: async (user: string) => [...mockRows.values()].filter((row) => row.user === user),
  deleteRows: async (ids: string[]) => {
    for (const id of ids) mockRows.delete(id);
  },
  raiseFailedCounts: async (ids: string[]) => {
    for (const id of ids) mockRows.get(id)!.failed_count += 1;
  },
  deleteFailedRows: async () => {},
}));

const sendList = jest.mocked(sendWriteBackList);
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

test('messages wait for a connection, then go out once, five at a time', async () => {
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

test('what the service has refused or has already is done; the rest goes out again, but not for ever', async () => {
  const messages = Array.from({ length: 4 }, createMessage);
  checkInternet.mockResolvedValue(false);
  for (const message of messages) await track(message);
  await finishRuns();
  checkInternet.mockResolvedValue(true);
  sendList.mockResolvedValueOnce([409, 500, 400]).mockRejectedValue(new Error('No answer'));
  await recheckWritebacks();
  await finishRuns();
  expect([...mockRows.keys()]).toEqual([messages[1]?.messageId, messages[3]?.messageId]);
  expect(sendList).toHaveBeenCalledTimes(6);

  sendList.mockImplementation(async (list) => list.map(() => 202));
  await recheckWritebacks('retry');
  expect(mockRows.size).toBe(0);
});

test('a message goes out for the user who made it, and a damaged one holds up nobody', async () => {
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
])('messages go out at once where %s', async (_, prepare) => {
  prepare();
  const reply = { data: { createRecommendationB2BWB: true } };
  jest.mocked(sendWriteBack).mockResolvedValueOnce(reply);
  expect(await track(createMessage())).toBe(reply);
  expect(mockRows.size).toBe(0);
});
