import { useEffect } from 'react';

/** Milliseconds. Longer than the time between the two clicks of a double click. */
const doubleClickMs = 500;

function ignoreDoubleClick(event: MouseEvent): void {
  if (event.detail > 1) event.stopImmediatePropagation();
}

/** The first press closes a window; the second of a double press must not reach what lay below it. */
export function useLatePress(): void {
  useEffect(
    () => () => {
      document.addEventListener('click', ignoreDoubleClick, true);
      setTimeout(
        () => document.removeEventListener('click', ignoreDoubleClick, true),
        doubleClickMs,
      );
    },
    [],
  );
}
