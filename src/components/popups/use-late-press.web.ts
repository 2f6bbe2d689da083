import { useEffect } from 'react';

/** Longer than browsers wait for the second press of a double one. */
const doublePressTime = 500;

function stop(event: MouseEvent): void {
  if (event.detail > 1) event.stopImmediatePropagation();
}

/** The first press closes a window; the second of a double press must not reach what lay below it. */
export function useLatePress(): void {
  useEffect(
    () => () => {
      document.addEventListener('click', stop, true);
      setTimeout(() => document.removeEventListener('click', stop, true), doublePressTime);
    },
    [],
  );
}
