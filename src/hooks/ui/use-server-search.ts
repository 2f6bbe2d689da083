import { useEffect, useRef } from 'react';
import { useRunning } from './use-running';

const typingPause = 500;

/** A search on a server, which is not asked for every letter but when the typing pauses. */
export function useServerSearch<Question extends unknown[]>(
  ask: (...question: Question) => Promise<unknown>,
) {
  const { isRunning, run } = useRunning(ask);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = () => clearTimeout(timer.current);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    isSearching: isRunning,
    searchNow: run,
    searchSoon: (...question: Question) => {
      cancel();
      timer.current = setTimeout(() => void run(...question), typingPause);
    },
    /** Whoever still waits for the pause is not asked for any more. */
    cancel,
  };
}
