import {
  addExpirationListener,
  BackgroundTaskResult,
  BackgroundTaskStatus,
  getStatusAsync,
  registerTaskAsync,
  unregisterTaskAsync,
} from 'expo-background-task';
import { defineTask } from 'expo-task-manager';
import type { BackgroundFetch, BackgroundFetchEvent, BackgroundFetchStatus } from './types';

const taskName = 'background-fetch';
const defaultIntervalMinutes = 180;

type Handler = (event: BackgroundFetchEvent) => void;

/** The running app's handler takes precedence over the headless one. */
let appHandler: Handler | undefined;
let headlessHandler: Handler | undefined;
let minimumInterval = defaultIntervalMinutes;

const runs = new Map<string, () => void>();

function notify(event: BackgroundFetchEvent) {
  const handler = appHandler ?? headlessHandler;
  handler?.(event);
}

defineTask(taskName, ({ executionInfo }) => {
  const taskId = executionInfo.eventId;
  return new Promise<BackgroundTaskResult>((resolve) => {
    runs.set(taskId, () => resolve(BackgroundTaskResult.Success));
    notify({ taskId, timeout: false });
  });
});

addExpirationListener(() => {
  for (const taskId of runs.keys()) notify({ taskId, timeout: true });
});

async function readStatus(): Promise<BackgroundFetchStatus> {
  return (await getStatusAsync()) === BackgroundTaskStatus.Available ? 'available' : 'restricted';
}

export const backgroundFetch: BackgroundFetch = {
  registerHeadlessTask(task) {
    headlessHandler = task;
  },
  configure(settings, onEvent, onTimeout) {
    minimumInterval = settings.minimumFetchInterval;
    appHandler = ({ taskId, timeout }) => (timeout ? onTimeout(taskId) : onEvent(taskId));
    return readStatus();
  },
  async start() {
    await registerTaskAsync(taskName, { minimumInterval });
    return readStatus();
  },
  stop: () => unregisterTaskAsync(taskName),
  finish(taskId) {
    runs.get(taskId)?.();
    runs.delete(taskId);
  },
};
