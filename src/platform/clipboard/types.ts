/** Copies a text to the clipboard, if the device allows it. */
export type CopyText = (text: string) => Promise<unknown>;
