/**
 * Has the device renew the offline responses from time to time. Headless, in a process without
 * screens, it is one such run, and ends with it. Never rejects.
 */
export type BackgroundSync = (isHeadless: boolean) => Promise<{ success: boolean }>;
