import { useEffect, useState } from 'react';
import { useOnReturn } from '#/hooks/navigation/use-on-return';
import dayjs from '#/utils/dates/dayjs';

/** Milliseconds for which the time may stay as it is, so that a look at another tab renders nothing. */
const precisionMs = 60_000;

/**
 * The present time in milliseconds, for what a component or hook renders. React Compiler keeps the
 * value of a clock that is read there for as long as the component is mounted, which may be days.
 * Renewed when the user comes back to the screen or the app, and at midnight.
 */
export function useToday(): number {
  const [today, setToday] = useState(Date.now);
  useOnReturn(() => {
    const now = Date.now();
    if (Math.abs(now - today) >= precisionMs) setToday(now);
  });
  useEffect(() => {
    const midnight = dayjs(today).add(1, 'day').startOf('day').valueOf();
    const timer = setTimeout(() => setToday(Date.now()), midnight - Date.now());
    return () => clearTimeout(timer);
  }, [today]);
  return today;
}
