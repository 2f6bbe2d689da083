import { useRunning } from './use-running';
import { useTimer } from './use-timer';

const typingPause = 500;

/** A search on a server, which is not asked for every letter but when the typing pauses. */
export function useServerSearch<Question extends unknown[]>(
  ask: (...question: Question) => Promise<unknown>,
) {
  const { isRunning, run } = useRunning(ask);
  const timer = useTimer();
  return {
    isSearching: isRunning,
    searchNow: run,
    searchSoon: (...question: Question) => {
      timer.start(() => void run(...question), typingPause);
    },
    /** Calls off a search that still waits for the pause. */
    cancel: timer.cancel,
  };
}
