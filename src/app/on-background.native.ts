import { AppStates } from '#/constants';
import { appState } from '#/platform/app-state';

/**
 * Calls `listener` when the app goes to the background, where it can be killed without notice.
 * Returns the unsubscribe function.
 */
export function onBackground(listener: () => void): () => void {
  return appState.onStateChange((state) => {
    if (state !== AppStates.Active) listener();
  });
}
