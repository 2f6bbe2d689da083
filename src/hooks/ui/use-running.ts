import { useState } from 'react';

/**
 * Runs work that can be started again before it has ended. Returns whether any of it is still
 * running.
 */
export function useRunning<Input extends unknown[], Result>(
  work: (...input: Input) => Promise<Result>,
) {
  const [count, setCount] = useState(0);
  return {
    isRunning: count > 0,
    run: (...input: Input): Promise<Result> => {
      setCount((others) => others + 1);
      return work(...input).finally(() => setCount((others) => others - 1));
    },
  };
}
