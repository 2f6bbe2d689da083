/**
 * Runs a step when the press under way is over. What would move the page before that takes the pressed
 * button away from under the finger, and the press is lost.
 */
export type AfterPress = (step: () => void) => void;
