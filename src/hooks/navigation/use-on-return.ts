import { useEffect, useEffectEvent } from 'react';
import { AppStates } from '#/constants';
import { appState } from '#/platform/app-state';
import { useOnFocus } from './use-on-focus';

/** Calls the function whenever the user returns from another app, whatever screen is open. */
export function useOnAppReturn(onReturn: () => void): void {
  const callLatest = useEffectEvent(onReturn);
  useEffect(
    () =>
      appState.onStateChange((state) => {
        if (state === AppStates.Active) callLatest();
      }),
    [],
  );
}

/**
 * Calls the function whenever the user comes back to the screen, be it from another one or from
 * another app.
 */
export function useOnReturn(onReturn: () => void): void {
  useOnFocus(onReturn);
  useOnAppReturn(onReturn);
}
