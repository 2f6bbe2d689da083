import type { TicketRating } from '#/api/endpoints/support';
import type { LocalisedText } from '#/types/common';

const emojis: Partial<Record<string, string>> = { 1: '😡', 2: '😒', 3: '🙂', 4: '😃' };
/** The new design also has a neutral face. */
const newEmojis: typeof emojis = { ...emojis, 0: '😐' };

/**
 * Returns the text in the closest language: for "es_MX" this is "es_mx", "es" or "en", in this
 * order.
 */
export function getBestMatchRatingText(
  language: string,
  texts: LocalisedText | null | undefined,
): string | undefined {
  const code = language.toLowerCase();
  const codes = [code, code.split('_')[0], code.split('-')[0], 'en'];
  const known: Partial<Record<string, string | null>> = texts ?? {};
  return codes.map((one) => known[one ?? '']).find((text) => typeof text === 'string') ?? undefined;
}

export interface RatingOption {
  id: TicketRating['ratingId'];
  text?: string;
  emoji?: string;
}

export const processRatingsResponse = (
  ratings: readonly TicketRating[],
  language: string,
  isNewDesignEnabled: boolean,
): RatingOption[] =>
  ratings.map(({ ratingId, ratingValue, ratingText }) => ({
    id: ratingId,
    text: getBestMatchRatingText(language, ratingText),
    emoji: (isNewDesignEnabled ? newEmojis : emojis)[ratingValue],
  }));
