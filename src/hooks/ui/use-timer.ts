import { useEffect, useState } from 'react';
import { createDebouncer } from '#/utils/deferred';

/** A timer that ends with the component. */
export function useTimer() {
  const [timer] = useState(createDebouncer);
  useEffect(() => timer.cancel, [timer]);
  return timer;
}
