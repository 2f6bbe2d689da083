import { createDeferred } from '#/testing/deferred';
import type { StoredValue } from './types';
import { type Changes, WriteBehind } from './write-behind';

/** Simulates one disk for several tabs, which are notified of each other's changes. */
function createDisk(limit = 1000) {
  const disk = new Map<string, StoredValue>([['stored', 'before']]);
  const writes: Changes[] = [];
  const tabs: WriteBehind[] = [];
  const backing = {
    readAll: async () => new Map(disk),
    read: async (keys: string[]): Promise<Changes> => keys.map((key) => [key, disk.get(key)]),
    async write(changes: Changes) {
      if (changes.some(([, value]) => String(value).length > limit)) throw new Error('no room');
      writes.push(changes);
      for (const [key, value] of changes) {
        if (value === undefined) disk.delete(key);
        else disk.set(key, value);
      }
    },
  };
  async function openTab() {
    const tab: WriteBehind = new WriteBehind(backing, (keys) => {
      for (const other of tabs) if (other !== tab) other.refresh(keys);
    });
    tabs.push(tab);
    await tab.load();
    return tab;
  }
  return { disk, writes, openTab };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('reads immediately, writes later, and only the last value of each changed key', async () => {
  const { disk, writes, openTab } = createDisk();
  const tab = await openTab();
  tab.set('a', '1');
  tab.set('a', '2');
  tab.set('b', true);
  tab.set('stored', undefined);
  expect([tab.get('a'), tab.get('b'), tab.get('stored')]).toEqual(['2', true, undefined]);
  expect(writes).toEqual([]);

  await jest.runAllTimersAsync();
  expect(writes).toHaveLength(1);
  expect([...disk]).toEqual([
    ['a', '2'],
    ['b', true],
  ]);
});

test('a flush starts writing synchronously, as a closing page needs', async () => {
  const { disk, openTab } = createDisk();
  const tab = await openTab();
  tab.set('a', '1');
  tab.flush();
  expect(disk.get('a')).toBe('1');
});

test("a value that doesn't fit doesn't throw, and doesn't prevent others from being stored", async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { disk, openTab } = createDisk(10);
  const tab = await openTab();
  tab.set('large', 'x'.repeat(11));
  tab.set('small', 'x');
  await tab.flush();
  expect([disk.has('large'), disk.get('small')]).toEqual([false, 'x']);
  expect(tab.get('large')).toHaveLength(11);
  expect(warn).toHaveBeenCalledTimes(1);
});

test('two tabs keep their data and see what the other one has changed', async () => {
  const { disk, openTab } = createDisk();
  const [left, right] = [await openTab(), await openTab()];
  left.set('a', 'left');
  right.set('b', 'right');
  left.set('both', 'left');
  right.set('both', 'right');
  await left.flush();
  await jest.advanceTimersByTimeAsync(0);
  expect(right.get('a')).toBe('left');
  expect(right.get('both')).toBe('right');

  await right.flush();
  await jest.advanceTimersByTimeAsync(0);
  expect([left.get('b'), left.get('both')]).toEqual(['right', 'right']);
  expect(Object.fromEntries(disk)).toEqual({
    stored: 'before',
    a: 'left',
    b: 'right',
    both: 'right',
  });
});

test('a tab that is still loading gets what another one writes meanwhile', async () => {
  const reading = createDeferred<Map<string, StoredValue>>();
  const backing = {
    readAll: () => reading.promise,
    read: async (): Promise<Changes> => [['a', 'after']],
    write: async () => {},
  };
  const tab = new WriteBehind(backing, () => {});
  const steps = [tab.load(), tab.refresh(['a'])];
  reading.resolve(new Map([['a', 'before']]));
  await Promise.all(steps);
  expect(tab.get('a')).toBe('after');
});
