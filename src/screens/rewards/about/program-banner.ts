import type { TierRecord } from '#/api/endpoints/rewards';
import { getLanguageWithFallback } from '#/utils/tier-languages';

/** The picture of the store's step, which comes inside its record; nothing without one. */
export function getTierProgramBannerImageUri(
  tier: TierRecord | undefined,
  languageCode: string,
): string | undefined {
  const data = getLanguageWithFallback(tier?.languages, languageCode)?.banner?.imageObject?.data;
  return data ? `data:image/jpeg;base64,${data}` : undefined;
}
