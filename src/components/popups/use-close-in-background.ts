import { useEffect, useEffectEvent } from 'react';
import { AppStates } from '#/constants';
import { appState } from '#/platform/app-state';

/** Calls `close` when the app goes to the background while the pop-up is visible. */
export function useCloseInBackground(isVisible: boolean, close: (() => void) | undefined): void {
  const leave = useEffectEvent((state: string) => {
    if (state === AppStates.Background) close?.();
  });
  useEffect(() => {
    if (isVisible) return appState.onStateChange((state) => leave(state));
  }, [isVisible]);
}
