import { AppStates } from '#/constants';
import { appState } from '#/platform/app-state';

/** Calls back when the app may be closed without another word. Returns the unsubscribe function. */
export function onLeave(listener: () => void): () => void {
  return appState.onStateChange((state) => {
    if (state !== AppStates.Active) listener();
  });
}
