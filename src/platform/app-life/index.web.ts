import { fastStore } from '#/platform/fast-store';
import type { AppLife } from './types';

async function restart() {
  await fastStore.flush();
  window.location.reload();
}

export const appLife: AppLife = {
  canEnd: true,
  // A page can't close itself; it starts again.
  end: () => {
    restart();
  },
  restart,
  // Looking at another tab for a moment is not leaving the app.
  onStateChange: () => () => {},
};
