import { fastStore } from '#/platform/fast-store';
import { layoutDirection } from '#/platform/layout-direction';
import type { AppLife } from './types';

const redraws = new Set<() => void>();

async function reload() {
  await fastStore.flush();
  window.location.reload();
}

export const appLife: AppLife = {
  canEnd: true,
  // A page can't close itself; it starts again.
  end: () => {
    reload();
  },
  async restart() {
    if (fastStore.isKept()) return reload();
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
