import { useEffect, useEffectEvent } from 'react';
import { useInternetStatus } from '#/platform/connectivity';
import { prefetchPicture } from '#/platform/remote-image';

/** Milliseconds before the first retry; the delay doubles each time. */
const firstRetryDelayMs = 5_000;
const maxRetries = 4;

interface ImageRetryProps {
  uri: string;
  /** Called when the image can be shown from the cache. */
  onLoad: () => void;
}

/**
 * Loads an image again that has failed, behind its placeholder: a few times, and anew when the device
 * is back online.
 */
export function ImageRetry({ uri, onLoad }: ImageRetryProps) {
  const { internetStatus: isOnline } = useInternetStatus();
  const showImage = useEffectEvent(onLoad);
  useEffect(() => {
    if (!isOnline) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isWanted = true;
    const schedule = (retry: number) => {
      if (retry >= maxRetries) return;
      timer = setTimeout(
        async () => {
          const isLoaded = await prefetchPicture(uri).catch(() => false);
          if (!isWanted) return;
          if (isLoaded) showImage();
          else schedule(retry + 1);
        },
        firstRetryDelayMs * 2 ** retry,
      );
    };
    schedule(0);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [uri, isOnline]);
  return null;
}
