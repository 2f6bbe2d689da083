import { ContentTag } from '#/constants';
import type { ContentItem } from '#/types/content';

interface Newcomer {
  storeType?: string;
  /** True if the slides depend on the rewards that the new user gets. */
  hasSegments: boolean;
  welcomePoints?: number;
  /** True for stores that the maker welcomes with rewards. */
  isInWelcomeSegment?: boolean;
}

/**
 * Returns the slides for the user's type of store, without those about rewards that the user
 * doesn't get.
 */
export function pickSlides(
  slides: readonly ContentItem[],
  { storeType = '', hasSegments, welcomePoints = Number.NaN, isInWelcomeSegment }: Newcomer,
): ContentItem[] {
  const hidesRewards = welcomePoints <= 0 || !isInWelcomeSegment;
  return slides.filter(({ tags }) => {
    if (!tags?.includes(storeType)) return false;
    if (!hasSegments) return true;
    if (tags.includes(ContentTag.OnboardingWelcomeStep)) return welcomePoints > 0;
    return !(hidesRewards && tags.includes(ContentTag.REWARDS));
  });
}
