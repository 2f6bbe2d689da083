/** Puts a text where the user can paste it from. Tells whether the device has allowed it. */
export type CopyText = (text: string) => Promise<boolean>;
