import { useEffect, useState } from 'react';
import { createTimer } from '#/utils/deferred';

/** A timer that ends with the component. */
export function useTimer() {
  const [timer] = useState(createTimer);
  useEffect(() => timer.cancel, [timer]);
  return timer;
}
