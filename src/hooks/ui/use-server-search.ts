import { useRunning } from './use-running';
import { useTimer } from './use-timer';

const typingPauseMs = 500;

/** A search on a server. The request is sent when the user stops typing, not for every letter. */
export function useServerSearch<Question extends unknown[]>(
  ask: (...question: Question) => Promise<unknown>,
) {
  const { isRunning, run } = useRunning(ask);
  const timer = useTimer();
  return {
    isSearching: isRunning,
    searchNow: run,
    searchSoon: (...question: Question) => {
      timer.start(() => void run(...question), typingPauseMs);
    },
    /** Cancels a search that is still waiting for the user to stop typing. */
    cancel: timer.cancel,
  };
}
