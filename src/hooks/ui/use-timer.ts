import { useEffect, useState } from 'react';
import { createDebouncer } from '#/utils/deferred';

/** A timer that is cleared when the component unmounts. */
export function useTimer() {
  const [timer] = useState(createDebouncer);
  useEffect(() => timer.cancel, [timer]);
  return timer;
}
