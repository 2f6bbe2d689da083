export interface BackKey {
  /** Calls the handler on each press; true means that it has dealt with it. Gives the end of it. */
  onPress(handler: () => boolean): () => void;
  /**
   * Tells how many screens can be gone back, and what does it. Only browsers need to know: without
   * steps of its own in their history, their back button leaves the app.
   */
  followScreens(steps: number, goBack: () => void): void;
  /** Makes a window that has opened one such step more. Gives the end of it. */
  openWindow(close: () => void): () => void;
}
