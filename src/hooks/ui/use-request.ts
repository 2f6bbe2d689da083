import { useEffect, useEffectEvent, useState } from 'react';

/** Loads data for a single screen when it opens. A missing response counts as an error. */
export function useRequest<Answer>(ask: () => Promise<Answer | undefined>) {
  const [answer, setAnswer] = useState<Answer>();
  const [isLoading, setLoading] = useState(true);
  const load = async () => {
    setLoading(true);
    setAnswer(await ask());
    setLoading(false);
  };
  const start = useEffectEvent(load);
  useEffect(() => void start(), []);
  return {
    answer,
    isLoading,
    hasFailed: !isLoading && answer === undefined,
    retry: () => void load(),
  };
}
