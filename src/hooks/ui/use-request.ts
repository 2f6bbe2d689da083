import { useEffect, useEffectEvent, useState } from 'react';

/** Loads data for a single screen when it opens. A missing response counts as an error. */
export function useRequest<Data>(load: () => Promise<Data | undefined>) {
  const [data, setData] = useState<Data>();
  const [isLoading, setLoading] = useState(true);
  const reload = async () => {
    setLoading(true);
    setData(await load());
    setLoading(false);
  };
  const start = useEffectEvent(reload);
  useEffect(() => void start(), []);
  return {
    data,
    isLoading,
    hasFailed: !isLoading && data === undefined,
    retry: () => void reload(),
  };
}
