import { useEffect, useState } from 'react';

/** Returns true when the component has been mounted for this many milliseconds. */
export function useElapsed(time: number): boolean {
  const [hasElapsed, setElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasElapsed;
}
