/** Prepares the platform for styles. Call it before the first file with styles is loaded. */
export type PrepareStyles = () => void;
