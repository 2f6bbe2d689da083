import { startTransition, useEffect, useState } from 'react';
import { afterInteractions } from '#/platform/interactions';

/** Rows rendered at once: as many as fill a sheet. */
const initialCount = 8;
/** Rows added at a time: few enough that a press between two steps doesn't wait. */
const step = 8;

/**
 * Returns how many rows of a sheet to render: first those in view, then the others in steps while
 * the app is idle.
 */
export function useGrowingCount(total: number): number {
  const [count, setCount] = useState(initialCount);
  // When a list gets shorter (by a search, or when it is collapsed), the count starts from there
  // again.
  const maxCount = Math.max(total, initialCount);
  if (count > maxCount) setCount(maxCount);
  useEffect(() => {
    if (count >= total) return;
    return afterInteractions(() => startTransition(() => setCount(count + step)));
  }, [count, total]);
  return count;
}
