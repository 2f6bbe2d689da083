/** Prepares the device for styles. To be called before the first file with styles is loaded. */
export type PrepareStyles = () => void;
