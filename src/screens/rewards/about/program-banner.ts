import type { TierRecord } from '#/api/endpoints/rewards';
import { getLanguageWithFallback } from '#/utils/languages';

/**
 * Returns the picture of the store's tier, which is part of the tier's record; undefined without
 * one.
 */
export function getTierProgramBannerImageUri(
  tier: TierRecord | undefined,
  languageCode: string,
): string | undefined {
  const data = getLanguageWithFallback(tier?.languages, languageCode)?.banner?.imageObject?.data;
  return data ? `data:image/jpeg;base64,${data}` : undefined;
}
