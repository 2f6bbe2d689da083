import { useEffect } from 'react';
import { Platform } from 'react-native';
import { useInternetStatus } from '#/platform/connectivity';

/** Milliseconds: nothing that waits is in such a hurry that it would hold up the home screen. */
const startDelayMs = 3_000;

const retryInterval = 30 * 60_000;

/** First what has failed often: whoever asks during a run only gets the others sent. */
async function sendWaiting(): Promise<void> {
  const { recheckWritebacks, refreshOfflineMode } = await import('#/sync/write-back-queue');
  await refreshOfflineMode();
  await recheckWritebacks('retry');
  await recheckWritebacks();
}

/**
 * Sends what users did with suggestions, where it had to wait for a connection or the service. In a
 * browser nothing waits.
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
