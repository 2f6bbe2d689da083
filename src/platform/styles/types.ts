/** Comes before the first file with styles. */
export type PrepareStyles = () => void;
