import { ContentTag } from '#/constants';
import type { ContentItem } from '#/state/global/types';

interface Newcomer {
  storeType?: string;
  /** Whether slides depend on what the newcomer is given. */
  hasSegments: boolean;
  welcomePoints?: number;
  isInWelcomeSegment?: boolean;
}

/** The slides for somebody's kind of store, without presents that they don't get. */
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
