/** What a challenge gives, as its card and its page say it. */
export interface ChallengePoints {
  points: number;
  /** Name of the text with which the page announces the points. */
  label: 'earn' | 'earn_label' | 'earnUpTo' | 'earned';
}
