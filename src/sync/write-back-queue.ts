import { getLocalItem } from '#/api/storage';
import {
  apiCallForBulkUpdate,
  getWriteBackRegion,
  isSalesRepBuild,
  isWriteBackOffline,
  trackAnalysisOnline,
  type WriteBackReply,
} from '#/api/write-back';
import { selectUseCaseData, type TrackedMessage } from '#/api/write-back-kinds';
import { type Cipher, openCipher } from '#/platform/cipher';
import { checkInternetStatus } from '#/platform/connectivity';
import { getPerChunkData } from '#/utils/lists';
import {
  addRow,
  deleteFailedRows,
  deleteRows,
  type QueuedRow,
  readOfflineMode,
  readRows,
  setOfflineMode,
  updateFailedCountMultiple,
} from './write-back-table';
import { getJWT } from './write-back-token';

// Queue of messages about how users handled recommendations. If the service can't receive them one
// by one, they are stored on the device until the service has accepted or rejected them. A message
// whose response was lost is sent again: the service recognises its id and responds that it already
// has it.

const batchSize = 5;

/** Milliseconds between two runs. */
const runIntervalMs = 4_000;

/** After this number of failures, a message is only sent by the less frequent retries. */
const maxFailures = 5;

const maxAgeMs = 15 * 24 * 3_600_000;

const finalCodes: readonly number[] = [200, 202, 400, 409];

/** "main" sends what is new or has failed a few times, "retry" all the others. */
type Queue = 'main' | 'retry';

let cipher: Promise<Cipher | null> | undefined;

function getCipher(): Promise<Cipher | null> {
  cipher ??= openCipher('write-back.key').catch((error) => {
    cipher = undefined;
    throw error;
  });
  return cipher;
}

interface Sender {
  userId: string;
  /** The user's access token; empty only in a build that signs its messages itself. */
  token: string;
}

function getSender(): Sender | null {
  const [userId, token] = [getLocalItem('account.id'), getLocalItem<string>('accessToken') || ''];
  return userId && (token || isSalesRepBuild()) ? { userId: String(userId), token } : null;
}

/** Returns the token that authorises the request. */
async function getBearer(token: string): Promise<string> {
  return isSalesRepBuild() ? getJWT(await getCipher().catch(() => null)) : token;
}

/** Loads whether messages have to be queued, and saves it for all following messages. */
export async function refreshOfflineMode(): Promise<void> {
  const sender = getSender();
  if (!sender || isSalesRepBuild()) return;
  const { sector, market } = getWriteBackRegion();
  const mode = (await isWriteBackOffline(sender.token)) ? 'offline' : 'online';
  await setOfflineMode(sector, market, mode).catch(() => {});
}

async function isOffline({ token }: Sender): Promise<boolean> {
  if (isSalesRepBuild() || !(await checkInternetStatus())) return true;
  const { sector, market } = getWriteBackRegion();
  const mode = await readOfflineMode(sector, market);
  return mode ? mode === 'offline' : isWriteBackOffline(token);
}

/**
 * Stores a message in the queue. Returns false when the caller has to send it immediately: the
 * service takes messages one by one, or the device can't store it.
 */
async function enqueue(message: TrackedMessage): Promise<boolean> {
  const sender = getSender();
  if (!sender) return false;
  try {
    const opened = await getCipher();
    if (!opened || !(await isOffline(sender))) return false;
    await addRow(sender.userId, {
      message_id: message.messageId,
      ingest_obj: await opened.encrypt(JSON.stringify(message)),
      failed_count: 0,
      created: new Date().toISOString(),
    });
    return true;
  } catch {
    return false;
  }
}

interface Entry {
  id: string;
  message: TrackedMessage;
}

/** Reads a row of the queue. An unreadable one counts as failed, and doesn't delay the others. */
async function readEntry(row: QueuedRow, opened: Cipher): Promise<Entry[]> {
  try {
    return [{ id: row.message_id, message: JSON.parse(await opened.decrypt(row.ingest_obj)) }];
  } catch {
    await updateFailedCountMultiple([row.message_id]);
    return [];
  }
}

async function prepareDataToSync(queue: Queue, { userId }: Sender): Promise<Entry[]> {
  const opened = await getCipher();
  if (!opened) return [];
  if (queue === 'retry') {
    await deleteFailedRows(maxFailures, new Date(Date.now() - maxAgeMs).toISOString());
  }
  const rows = (await readRows(userId)).filter(
    ({ failed_count: count }) => count > maxFailures === (queue === 'retry'),
  );
  return (await Promise.all(rows.map((row) => readEntry(row, opened)))).flat();
}

async function sendList(entries: readonly Entry[], token: string): Promise<void> {
  const messages = entries.map(({ message }) => message);
  const codes = await apiCallForBulkUpdate(messages, token).catch(() => []);
  const isDone = (_: Entry, index: number) => finalCodes.includes(codes[index] ?? 0);
  const done = entries.filter(isDone);
  await deleteRows(done.map(({ id }) => id));
  await updateFailedCountMultiple(
    entries.filter((entry) => !done.includes(entry)).map(({ id }) => id),
  );
}

/**
 * Sends queued messages and returns whether any were sent. Each run sends one kind of message, and
 * the next run the next kind. Only a retry sends all kinds: otherwise a kind that always fails
 * would block the others, because retries are rare.
 */
async function upload(queue: Queue): Promise<boolean> {
  const sender = getSender();
  if (!sender || !(await checkInternetStatus())) return false;
  const kinds = selectUseCaseData(await prepareDataToSync(queue, sender));
  const chosen = queue === 'main' ? kinds.slice(0, 1) : kinds;
  for (const list of chosen.flatMap((entries) => getPerChunkData(entries, batchSize))) {
    const current = getSender();
    if (current?.userId !== sender.userId) break;
    await sendList(list, await getBearer(current.token));
  }
  return chosen.length > 0;
}

let isUploading = false;
/** True when another upload was requested during a run, which may have read the queue before. */
let isUploadRequested = false;

function endUpload(): void {
  isUploading = false;
  if (isUploadRequested) void recheckWritebacks();
}

/** Sends the queued messages, one run at a time, until none are left that can be sent. */
export async function recheckWritebacks(queue: Queue = 'main'): Promise<void> {
  if (isUploading) {
    isUploadRequested = true;
    return;
  }
  isUploading = true;
  isUploadRequested = false;
  const hasSent = await upload(queue).catch(() => false);
  if (!hasSent) {
    endUpload();
    return;
  }
  isUploadRequested = true;
  setTimeout(endUpload, runIntervalMs);
}

/**
 * Sends a message and returns the service's response. If the message has to wait, it is queued, and
 * the result is null.
 */
export async function track(message: TrackedMessage): Promise<WriteBackReply | null> {
  const token = getLocalItem<string>('accessToken') ?? '';
  if (await enqueue(message)) {
    void recheckWritebacks();
    return null;
  }
  return trackAnalysisOnline(message, await getBearer(token));
}
