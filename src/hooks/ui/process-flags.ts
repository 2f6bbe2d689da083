import type { GlobalKeys } from '#/constants';

/**
 * Flags through which parts of the app communicate without Redux. A flag that isn't set is missing.
 */
export const processFlags: Partial<Record<keyof typeof GlobalKeys, boolean>> = {};
