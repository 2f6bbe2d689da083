export interface BackHandlerModule {
  /**
   * Calls the handler on each press; true means that it has dealt with it. Returns the unsubscribe
   * function.
   */
  onPress(handler: () => boolean): () => void;
  /**
   * Takes how many screens can be gone back, and the function that does it. Only browsers need to
   * know: without steps of its own in their history, their back button leaves the app.
   */
  followScreens(steps: number, goBack: () => void): void;
  /**
   * Adds a step back for a window that has opened; `close` is called on that step. Gives the
   * function that takes the step away.
   */
  openWindow(close: () => void): () => void;
}
