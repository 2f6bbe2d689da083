import { backgroundFetch } from '#/platform/background-fetch';
import type { BackgroundFetchEvent } from '#/platform/background-fetch/types';
import { backgroundSync } from '#/sync/background-sync';

/** The background sync's run while no screen exists. It always reports its end. */
export async function HeadlessTask({ taskId, timeout }: BackgroundFetchEvent): Promise<void> {
  if (!timeout) await backgroundSync(true).catch(() => {});
  try {
    backgroundFetch.finish(taskId);
  } catch {
    // The scheduler knows of no such run any more.
  }
}
