export interface BackHandlerModule {
  /**
   * Calls the handler on each press of the back button; it returns true when it has handled the
   * press. Returns the unsubscribe function.
   */
  onPress(handler: () => boolean): () => void;
  /**
   * Sets the number of screens that the user can go back, and the function that goes back. Only
   * browsers need this: without entries in their history, their back button would leave the app.
   */
  followScreens(steps: number, goBack: () => void): void;
  /**
   * Adds a step for an opened window; going back calls `close`. Returns the function that removes
   * the step.
   */
  openWindow(close: () => void): () => void;
}
