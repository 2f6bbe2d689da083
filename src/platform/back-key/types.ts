export interface BackKey {
  /** Calls the handler on each press; true means that it has dealt with it. Gives the end of it. */
  onPress(handler: () => boolean): () => void;
}
