import { CREDIT_THRESHOLD } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '#/utils/texts';

/** How much of the credit is used, with the share standing out. */
export function getCreditUsageTitle(
  { MyProfileView_available_credit_title, ...texts }: TranslationResult['Translate'],
  percentUsage: string | null,
): string {
  const isAll = percentUsage === CREDIT_THRESHOLD.ALL;
  const used = isAll
    ? texts.MyProfileView_credit_amount_all_exhausted
    : `<strong>${percentUsage}</strong>`;
  return getMessageFromTemplate(MyProfileView_available_credit_title, { used });
}
