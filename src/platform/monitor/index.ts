import { logDebug } from '#/platform/debug-log';

/** What a user datum can be; the service keeps each kind apart. */
export interface UserDatum {
  text: string;
  boolean: boolean;
  date: Date;
  double: number;
  integer: number;
}

export interface PerformanceMonitor {
  start(configuration: { appKey: string; collectorUrl: string }): void;
  startTimer(name: string): void;
  stopTimer(name: string): void;
  startSessionFrame(name: string): void;
  setUserData<Kind extends keyof UserDatum>(kind: Kind, key: string, value: UserDatum[Kind]): void;
}

const timers = new Map<string, number>();

/** The monitor's own agent is not part of this build; times are taken all the same. */
export const monitor: PerformanceMonitor = {
  start({ collectorUrl }) {
    logDebug('monitor', 'start', collectorUrl);
  },
  startTimer(name) {
    timers.set(name, Date.now());
  },
  stopTimer(name) {
    const startedAt = timers.get(name);
    if (startedAt === undefined) return;
    timers.delete(name);
    logDebug('monitor', 'timer', name, `${Date.now() - startedAt} ms`);
  },
  startSessionFrame(name) {
    logDebug('monitor', 'session frame', name);
  },
  setUserData(kind, key, value) {
    logDebug('monitor', `user data (${kind})`, key, value);
  },
};
