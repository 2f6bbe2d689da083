import { acquireSlot } from './window-slot';

/** The locks that the tabs of a browser have. Whoever waits for one of them waits forever. */
const held = new Set<string>();

const locks = {
  async request(name: string, { ifAvailable }: LockOptions, hold: (lock: unknown) => unknown) {
    if (held.has(name)) return ifAvailable ? hold(null) : new Promise(() => {});
    held.add(name);
    return hold({ name });
  },
};

/** Opens a page in a tab with this session. */
async function openPage(session: Map<string, string>) {
  const page = new EventTarget();
  const sessionStorage = {
    getItem: (key: string) => session.get(key) ?? null,
    setItem: (key: string, value: string) => session.set(key, value),
    removeItem: (key: string) => session.delete(key),
  };
  Object.assign(globalThis, { navigator: { locks }, sessionStorage, window: page });
  const slot = await acquireSlot();
  const leave = () => {
    page.dispatchEvent(new Event('pagehide'));
    held.delete(`fast-store.${slot}`);
  };
  return { slot, leave };
}

const { navigator, window } = globalThis;
afterEach(() => Object.assign(globalThis, { navigator, sessionStorage: undefined, window }));

test('a copied tab gets a slot of its own at once, and keeps it when it is reloaded', async () => {
  const session = new Map<string, string>();
  const first = await openPage(session);
  const copy = new Map(session);
  const second = await openPage(copy);
  expect([first.slot, second.slot]).toEqual([0, 1]);
  first.leave();
  second.leave();
  expect((await openPage(copy)).slot).toBe(1);
});
