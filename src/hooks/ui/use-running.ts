import { useState } from 'react';

/** Work that can be asked for again before it has ended, and whether any of it is still under way. */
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
