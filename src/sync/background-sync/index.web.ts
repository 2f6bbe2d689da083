import type { BackgroundSync } from './types';

/** Browsers run nothing after the page is closed. */
export const backgroundSync: BackgroundSync = async () => ({ success: true });
