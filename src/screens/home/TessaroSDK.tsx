import { useEffect } from 'react';
import { Platform } from 'react-native';
import { useInternetStatus } from '#/platform/connectivity';

/** Milliseconds to wait, so that sending the queue doesn't slow down the home screen. */
const startDelayMs = 3_000;

const retryInterval = 30 * 60_000;

/**
 * The messages to retry come first, because a request that comes during a run sends only the main
 * queue once more.
 */
async function sendWaiting(): Promise<void> {
  const { recheckWritebacks, refreshOfflineMode } = await import('#/sync/write-back-queue');
  await refreshOfflineMode();
  await recheckWritebacks('retry');
  await recheckWritebacks();
}

/**
 * Sends reports about the use of suggestions that had to wait for a connection or for the service.
 * Browsers have no such queue.
 */
export function TessaroSDK() {
  const { internetStatus } = useInternetStatus();
  useEffect(() => {
    if (!internetStatus || Platform.OS === 'web') return undefined;
    const first = setTimeout(() => void sendWaiting(), startDelayMs);
    const repeated = setInterval(() => void sendWaiting(), retryInterval);
    return () => {
      clearTimeout(first);
      clearInterval(repeated);
    };
  }, [internetStatus]);
  return null;
}
