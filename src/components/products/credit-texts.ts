import { CREDIT_THRESHOLD } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '#/utils/texts';

type Texts = TranslationResult['Translate'];

const isAll = (percentUsage: string | null) => percentUsage === CREDIT_THRESHOLD.ALL;

/** Share of the credit that is used, such as "85%", or the word for all of it. */
export const getUsedCredit = (texts: Texts, percentUsage: string | null): string =>
  isAll(percentUsage) ? texts.MyProfileView_credit_amount_all_exhausted : (percentUsage ?? '');

/** Returns the text about the used share of the credit, with the share highlighted. */
export function getCreditUsageTitle(texts: Texts, percentUsage: string | null): string {
  const used = getUsedCredit(texts, percentUsage);
  return getMessageFromTemplate(texts.MyProfileView_available_credit_title, {
    used: isAll(percentUsage) ? used : `<strong>${used}</strong>`,
  });
}
