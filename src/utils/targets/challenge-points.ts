/** The points of a challenge, for its card and its page. */
export interface ChallengePoints {
  points: number;
  /** Key of the text that introduces the points on the page. */
  label: 'earn' | 'earn_label' | 'earnUpTo' | 'earned';
}
