import type { GlobalKeys } from '#/constants';

/** What parts of the app tell each other without the store. A flag is absent while nobody sets it. */
export const processFlags: Partial<Record<keyof typeof GlobalKeys, boolean>> = {};
