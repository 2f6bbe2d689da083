import { JiraStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';

export interface EnrolmentWarning {
  link: string;
  /** The user has only this store, and its papers were turned down. */
  isTurnedDown: boolean;
}

/** Why the user can't go on in the current store; nothing when it is verified or nobody checks it. */
export function findEnrolmentWarning({
  allStores = [],
  currentStore,
}: RootState['store']): EnrolmentWarning | undefined {
  const status = currentStore?.enrolledJiraStatus;
  if (!status || status === JiraStatus.Done) return undefined;
  return {
    link: currentStore.issueLink ?? '',
    isTurnedDown: allStores.length === 1 && status === JiraStatus.Cancel,
  };
}

export const getEnrolmentTexts = (
  Translate: TranslationResult['Translate'],
  { isTurnedDown }: EnrolmentWarning,
) => ({
  buttonText: isTurnedDown
    ? Translate.Validate_Label
    : Translate.Verification_check_validation_status,
  description: isTurnedDown
    ? Translate.Verification_Personal_Documentation_Desc
    : Translate.Verification_access_jira_process_desc_for_all_unverified,
});
