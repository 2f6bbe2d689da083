/** What a challenge gives, as its card and its page say it. */
export interface ChallengePoints {
  points: number;
  /** How the page announces them, by the name of the text. */
  label: 'earn' | 'earn_label' | 'earnUpTo' | 'earned';
}
