import { AppStates } from '#/constants';
import { appLife } from '#/platform/app-life';

/**
 * Calls back when the app may be closed without another word. Gives the function that ends this.
 */
export function onLeave(listener: () => void): () => void {
  return appLife.onStateChange((state) => {
    if (state !== AppStates.Active) listener();
  });
}
