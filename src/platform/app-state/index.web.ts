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
  // A page can't close itself; it starts again.
  end: () => {
    reload();
  },
  async restart() {
    if (keyValueStorage.isKept()) return reload();
    // A new page would have forgotten what this start is for.
    layoutDirection.restore();
    for (const redraw of redraws) redraw();
  },
  onRedraw(listener) {
    redraws.add(listener);
    return () => {
      redraws.delete(listener);
    };
  },
  // Looking at another tab for a moment is not leaving the app.
  onStateChange: () => () => {},
};
