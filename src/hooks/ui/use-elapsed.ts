import { useEffect, useState } from 'react';

/** Whether the component has been on the screen for so many milliseconds. */
export function useElapsed(time: number): boolean {
  const [hasElapsed, setElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setElapsed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasElapsed;
}
