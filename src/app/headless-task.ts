import { renewRejectedTokens } from '#/hooks/session/identity';
import { backgroundFetch } from '#/platform/background-fetch';
import type { BackgroundFetchEvent } from '#/platform/background-fetch/types';
import { backgroundSync } from '#/sync/background-sync';

/** Runs the background sync in a process without screens. Always reports the end of the run. */
export async function HeadlessTask({ taskId, timeout }: BackgroundFetchEvent): Promise<void> {
  // Usually the token has expired by then, and no screen is there to renew it.
  renewRejectedTokens();
  if (!timeout) await backgroundSync(true).catch(() => {});
  try {
    backgroundFetch.finish(taskId);
  } catch {
    // The system has already ended this run.
  }
}
