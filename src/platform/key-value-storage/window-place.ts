// Windows of one browser share its storage, but not their users. Each has a place in it, and holds that
// by a lock for as long as its page lives. A window that is alone always has the first place, and so
// finds what the last one has left.

const sessionKey = 'fast-store.place';
const lockOf = (place: number) => `fast-store.${place}`;

/** How long a page that is being reloaded may take to let go. */
const maxReloadMs = 3_000;

/** Whether the page holds the place from now on. It lets go as it leaves: after a reload the next one waits. */
function hold(place: number, options: LockOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const keep = (lock: Lock | null) => {
      resolve(lock !== null);
      return lock && new Promise((leave) => window.addEventListener('pagehide', leave));
    };
    navigator.locks.request(lockOf(place), options, keep).catch(() => resolve(false));
  });
}

async function findPlace(): Promise<number> {
  const last = sessionStorage.getItem(sessionKey);
  const wait = { signal: AbortSignal.timeout(maxReloadMs) };
  if (last && (await hold(Number(last), wait))) return Number(last);
  let place = 0;
  while (!(await hold(place, { ifAvailable: true }))) place += 1;
  return place;
}

/** The place of this window: the one that it had before a reload, or else the first free one. */
export async function takePlace(): Promise<number> {
  // Only pages from a safe address have locks.
  if (!navigator.locks) return 0;
  const place = await findPlace();
  sessionStorage.setItem(sessionKey, String(place));
  // The browser may bring back a page that was left as it was.
  window.addEventListener('pageshow', ({ persisted }) => persisted && void hold(place, {}));
  return place;
}

/** Does something to a place unless a window holds it. */
export async function withFreePlace(place: number, step: () => Promise<void>): Promise<void> {
  await navigator.locks.request(lockOf(place), { ifAvailable: true }, (lock) => lock && step());
}
