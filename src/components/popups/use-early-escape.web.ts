import { useEffect, useEffectEvent, useState } from 'react';

export type UseEarlyEscape = (close: (() => void) | undefined) => () => void;

/**
 * Handles Escape while a window fades in; otherwise the window below would still close. Returns the
 * callback for the moment when the new window is shown.
 */
export const useEarlyEscape: UseEarlyEscape = (close) => {
  const [isShown, setShown] = useState(false);
  const press = useEffectEvent(() => close?.());
  useEffect(() => {
    if (isShown) return;
    const take = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopImmediatePropagation();
      press();
    };
    document.addEventListener('keyup', take, true);
    return () => document.removeEventListener('keyup', take, true);
  }, [isShown]);
  return () => setShown(true);
};
