import type { StoredValue } from './types';

/** Keys with their new values; a key without a value was removed. */
export type Changes = [key: string, value: StoredValue | undefined][];

/** The slower place where the values outlive the page. */
export interface Backing {
  readAll(): Promise<Map<string, StoredValue>>;
  read(keys: string[]): Promise<Changes>;
  write(changes: Changes): Promise<void>;
}

const collectingTime = 200;

/**
 * Values in memory that follow to a slower place a moment later, the last one of each key. Only the
 * changed keys are written: another tab has the rest.
 */
export class WriteBehind {
  private readonly values = new Map<string, StoredValue>();
  private readonly changed = new Set<string>();
  private readonly running = new Set<Promise<void>>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly backing: Backing,
    private readonly onWritten: (keys: string[]) => void,
  ) {}

  /** Takes in what is stored, and gives the keys that are not wanted here. */
  async load(isWanted: (key: string) => boolean = () => true): Promise<string[]> {
    const stored = [...(await this.backing.readAll())];
    for (const [key, value] of stored) {
      if (isWanted(key) && !this.changed.has(key)) this.values.set(key, value);
    }
    return stored.map(([key]) => key).filter((key) => !isWanted(key));
  }

  get(key: string): StoredValue | undefined {
    return this.values.get(key);
  }

  keys(): string[] {
    return [...this.values.keys()];
  }

  set(key: string, value: StoredValue | undefined): void {
    if (this.values.get(key) === value) return;
    this.put(key, value);
    this.changed.add(key);
    this.timer ??= setTimeout(() => this.flush(), collectingTime);
  }

  async flush(): Promise<void> {
    clearTimeout(this.timer);
    this.timer = undefined;
    const keys = [...this.changed];
    this.changed.clear();
    if (keys.length > 0) {
      // Started before anything is awaited: a page that goes away gets no second turn.
      const writing = this.write(keys).then(() => {
        this.running.delete(writing);
        this.onWritten(keys);
      });
      this.running.add(writing);
    }
    await Promise.all(this.running);
  }

  /** Takes over what another tab has written, except what this one has changed meanwhile. */
  async refresh(keys: string[]): Promise<void> {
    const before = new Map(keys.map((key) => [key, this.values.get(key)]));
    for (const [key, value] of await this.backing.read(keys)) {
      const isOurs = this.changed.has(key) || this.values.get(key) !== before.get(key);
      if (!isOurs) this.put(key, value);
    }
  }

  private put(key: string, value: StoredValue | undefined) {
    if (value === undefined) this.values.delete(key);
    else this.values.set(key, value);
  }

  private async write(keys: string[]): Promise<void> {
    try {
      await this.backing.write(keys.map((key) => [key, this.values.get(key)]));
    } catch (error) {
      if (keys.length === 1) {
        console.warn(`The browser did not store "${keys[0]}".`, error);
        return;
      }
      // One value that finds no room must not keep the others from being stored.
      await Promise.all(keys.map((key) => this.write([key])));
    }
  }
}
