import { useEffect, useEffectEvent, useState } from 'react';

export type UseEarlyEscape = (close: (() => void) | undefined) => () => void;

/**
 * While a window fades in, the one below would still answer Escape. Returns what to call when the
 * new window is there.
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
