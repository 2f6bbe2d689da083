import { keyValueStorage } from '#/platform/key-value-storage';
import { layoutDirection } from '#/platform/layout-direction';
import type { AppStateModule } from './types';

const redraws = new Set<() => void>();

async function reload() {
  await keyValueStorage.flush();
  window.location.reload();
}

export const appState: AppStateModule = {
  canEnd: true,
  // A page can't close itself, so it restarts.
  end: () => {
    reload();
  },
  async restart() {
    if (keyValueStorage.isKept()) return reload();
    // Re-renders instead of reloading, because a new page would have lost the reason for the
    // restart.
    layoutDirection.restore();
    for (const redraw of redraws) redraw();
  },
  onRedraw(listener) {
    redraws.add(listener);
    return () => {
      redraws.delete(listener);
    };
  },
  // Never called: switching to another browser tab for a moment doesn't count as leaving the app.
  onStateChange: () => () => {},
};
