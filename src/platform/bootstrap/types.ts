/** Prepares the platform. The app waits for it before it reads or renders anything. */
export type PreparePlatform = () => Promise<void>;
