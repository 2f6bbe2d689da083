/** Puts a text where the user can paste it from. A device that refuses leaves things as they are. */
export type CopyText = (text: string) => void;
