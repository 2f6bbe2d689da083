import type { BackgroundSync } from './types';

/** Nothing runs in a browser once the page is closed. */
export const backgroundSync: BackgroundSync = async () => ({ success: true });
