import type { Network } from './types';

/** A browser without a network card calls itself offline, even where the servers run beside it. */
async function isServerThere(): Promise<boolean> {
  try {
    await fetch(window.location.origin, { method: 'HEAD', cache: 'no-store' });
    return true;
  } catch {
    return false;
  }
}

export const network: Network = {
  async read() {
    return { online: navigator.onLine || (await isServerThere()), ipAddress: '' };
  },
  onChange(listener) {
    window.addEventListener('online', listener);
    window.addEventListener('offline', listener);
  },
};
