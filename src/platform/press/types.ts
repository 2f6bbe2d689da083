/**
 * Runs a step after the current press. If the layout moved earlier, the button would no longer be
 * under the finger, and the press would be lost.
 */
export type AfterPress = (step: () => void) => void;
