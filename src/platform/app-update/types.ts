/** Returns whether the app store has a newer version of this app; false when it doesn't respond. */
export type IsUpdateInStore = () => Promise<boolean>;
