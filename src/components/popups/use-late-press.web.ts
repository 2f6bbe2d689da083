import { useEffect } from 'react';

/** Milliseconds. Longer than the time between the two clicks of a double click. */
const doubleClickMs = 500;

function ignoreDoubleClick(event: MouseEvent): void {
  if (event.detail > 1) event.stopImmediatePropagation();
}

/** Ignores the second click of a double click that closed a window, since it would hit the page. */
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
