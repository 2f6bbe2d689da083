/** Copies a text to the clipboard. Returns whether the device has allowed it. */
export type CopyText = (text: string) => Promise<boolean>;
