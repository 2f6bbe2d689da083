import { useEffect, useEffectEvent } from 'react';
import { AppStates } from '#/constants';
import { appState } from '#/platform/app-state';
import { useOnFocus } from './use-on-focus';

/**
 * Calls the function whenever the user comes back from another app, wherever they are in this one.
 */
export function useOnAppReturn(onReturn: () => void): void {
  const tell = useEffectEvent(onReturn);
  useEffect(
    () =>
      appState.onStateChange((state) => {
        if (state === AppStates.Active) tell();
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
