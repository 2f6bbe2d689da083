import { getLocalItem } from '#/api/storage';
import {
  getWriteBackPlace,
  isQiv,
  isWriteBackOffline,
  sendWriteBack,
  sendWriteBackList,
  type WriteBackReply,
} from '#/api/write-back';
import { splitByUseCase, type TrackedMessage } from '#/api/write-back-kinds';
import { type Cipher, openCipher } from '#/platform/cipher';
import { checkInternetStatus } from '#/platform/connectivity';
import { getPerChunkData } from '#/utils/lists';
import {
  addRow,
  deleteFailedRows,
  deleteRows,
  type QueuedRow,
  raiseFailedCounts,
  readOfflineMode,
  readRows,
  setOfflineMode,
} from './write-back-table';
import { getJWT } from './write-back-token';

// Messages about what users did with suggestions. Where the service can't take them one by one they
// wait on the device, each until the service has taken or refused it. One that went out without the
// app learning of it goes out again: the service knows it by its id, and answers that it has it.

const batchSize = 5;

/** Milliseconds between two runs. */
const runIntervalMs = 4_000;

/** Failures after which a message waits for the next of the rare retries. */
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
  /** Access token of the user; empty only where the build signs messages itself. */
  token: string;
}

function getSender(): Sender | null {
  const [userId, token] = [getLocalItem('account.id'), getLocalItem<string>('accessToken') || ''];
  return userId && (token || isQiv()) ? { userId: String(userId), token } : null;
}

/** Token by which the service knows the sender. */
async function getBearer(token: string): Promise<string> {
  return isQiv() ? getJWT(await getCipher().catch(() => null)) : token;
}

/** Asks the service whether messages have to wait, for all that come until it is asked again. */
export async function refreshOfflineMode(): Promise<void> {
  const sender = getSender();
  if (!sender || isQiv()) return;
  const { sector, market } = getWriteBackPlace();
  const mode = (await isWriteBackOffline(sender.token)) ? 'offline' : 'online';
  await setOfflineMode(sector, market, mode).catch(() => {});
}

async function isOffline({ token }: Sender): Promise<boolean> {
  if (isQiv() || !(await checkInternetStatus())) return true;
  const { sector, market } = getWriteBackPlace();
  const mode = await readOfflineMode(sector, market);
  return mode ? mode === 'offline' : isWriteBackOffline(token);
}

/**
 * Keeps a message until the service takes it. False where it can't be kept, or the service takes it
 * at once.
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

/**
 * Reads a row of the queue. One that can't be read counts as failed, and doesn't hold up the
 * others.
 */
async function readEntry(row: QueuedRow, opened: Cipher): Promise<Entry[]> {
  try {
    return [{ id: row.message_id, message: JSON.parse(await opened.decrypt(row.ingest_obj)) }];
  } catch {
    await raiseFailedCounts([row.message_id]);
    return [];
  }
}

async function readQueue(queue: Queue, { userId }: Sender): Promise<Entry[]> {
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
  const codes = await sendWriteBackList(messages, token).catch(() => []);
  const isDone = (_: Entry, place: number) => finalCodes.includes(codes[place] ?? 0);
  const done = entries.filter(isDone);
  await deleteRows(done.map(({ id }) => id));
  await raiseFailedCounts(entries.filter((entry) => !done.includes(entry)).map(({ id }) => id));
}

/**
 * Sends messages that wait, and tells whether anything went out. One kind of message goes in a run,
 * and the next run takes the next kind. Only a retry sends all of them: one that always fails would
 * keep the others from the rare retries.
 */
async function upload(queue: Queue): Promise<boolean> {
  const sender = getSender();
  if (!sender || !(await checkInternetStatus())) return false;
  const kinds = splitByUseCase(await readQueue(queue, sender));
  const chosen = queue === 'main' ? kinds.slice(0, 1) : kinds;
  for (const list of chosen.flatMap((entries) => getPerChunkData(entries, batchSize))) {
    const current = getSender();
    if (current?.userId !== sender.userId) break;
    await sendList(list, await getBearer(current.token));
  }
  return chosen.length > 0;
}

let isUploading = false;
/** Somebody has asked during a run, which may have read the queue before. */
let isAskedAgain = false;

function endUpload(): void {
  isUploading = false;
  if (isAskedAgain) void recheckWritebacks();
}

/** Sends what waits, in one run at a time, until nothing is left that can go. */
export async function recheckWritebacks(queue: Queue = 'main'): Promise<void> {
  if (isUploading) {
    isAskedAgain = true;
    return;
  }
  isUploading = true;
  isAskedAgain = false;
  const hasSent = await upload(queue).catch(() => false);
  if (!hasSent) {
    endUpload();
    return;
  }
  isAskedAgain = true;
  setTimeout(endUpload, runIntervalMs);
}

/** Sends a message, or keeps it until the service takes it: then there is no reply. */
export async function track(message: TrackedMessage): Promise<WriteBackReply | null> {
  const token = getLocalItem<string>('accessToken') ?? '';
  if (await enqueue(message)) {
    void recheckWritebacks();
    return null;
  }
  return sendWriteBack(message, await getBearer(token));
}
