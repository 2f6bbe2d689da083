/** What the start waits for before it reads or draws anything. */
export type PreparePlatform = () => Promise<void>;
