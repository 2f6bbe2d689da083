/** Whether the app store holds a newer version of this app. A store that does not answer means no. */
export type IsUpdateInStore = () => Promise<boolean>;
