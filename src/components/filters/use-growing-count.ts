import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '#/platform/interactions';

/** Rows rendered at once: as many as fill a sheet. */
const atOnce = 8;
/** Rows added at a time: few enough that a press between two steps doesn't wait. */
const step = 8;

/**
 * How many of the rows of a sheet are rendered: what is in view at once, the others when there is
 * time.
 */
export function useGrowingCount(total: number): number {
  const [count, setCount] = useState(atOnce);
  // After a search, or when it was folded up, a long list begins again.
  const most = Math.max(total, atOnce);
  if (count > most) setCount(most);
  useEffect(() => {
    if (count >= total) return;
    return afterInteractions(() => startTransition(() => setCount(count + step)));
  }, [count, total]);
  return count;
}
