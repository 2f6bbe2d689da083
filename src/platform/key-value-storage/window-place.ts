// The windows of one browser share its storage, but can have different users. Each window has a
// numbered place in the storage, and holds a lock on it as long as its page exists. A single window
// always has the first place, so it finds the data of the last one.

const sessionKey = 'fast-store.place';
const lockOf = (place: number) => `fast-store.${place}`;

/** In milliseconds: how long a page that is being reloaded may take to release its lock. */
const maxReloadMs = 3_000;

/**
 * Requests the lock of a place. Resolves with whether this page has it now. It is released when the
 * user leaves the page; after a reload the new page waits for it.
 */
function acquireLock(place: number, options: LockOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const holdLock = (lock: Lock | null) => {
      resolve(lock !== null);
      return lock && new Promise((leave) => window.addEventListener('pagehide', leave));
    };
    navigator.locks.request(lockOf(place), options, holdLock).catch(() => resolve(false));
  });
}

async function findPlace(): Promise<number> {
  const last = sessionStorage.getItem(sessionKey);
  const wait = { signal: AbortSignal.timeout(maxReloadMs) };
  if (last && (await acquireLock(Number(last), wait))) return Number(last);
  let place = 0;
  while (!(await acquireLock(place, { ifAvailable: true }))) place += 1;
  return place;
}

/** Returns the place of this window: the one from before a reload, otherwise the first free one. */
export async function takePlace(): Promise<number> {
  // Locks exist only in a secure context (HTTPS or localhost).
  if (!navigator.locks) return 0;
  const place = await findPlace();
  sessionStorage.setItem(sessionKey, String(place));
  // The browser may restore the page from its back/forward cache, without its lock.
  window.addEventListener('pageshow', ({ persisted }) => persisted && void acquireLock(place, {}));
  return place;
}

/** Runs a step for a place, unless a window uses it. */
export async function withFreePlace(place: number, step: () => Promise<void>): Promise<void> {
  await navigator.locks.request(lockOf(place), { ifAvailable: true }, (lock) => lock && step());
}
