/** What the start waits for before it reads or renders anything. */
export type PreparePlatform = () => Promise<void>;
