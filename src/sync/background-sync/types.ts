/**
 * Schedules the regular update of the offline data. In a headless process it does one such update
 * and resolves when that is finished. Never rejects.
 */
export type BackgroundSync = (isHeadless: boolean) => Promise<{ success: boolean }>;
