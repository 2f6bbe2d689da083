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
    const handleKeyUp = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      event.stopImmediatePropagation();
      press();
    };
    document.addEventListener('keyup', handleKeyUp, true);
    return () => document.removeEventListener('keyup', handleKeyUp, true);
  }, [isShown]);
  return () => setShown(true);
};
