import { JiraStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { RootState } from '#/state/root-state';
import type { StoreRecord } from '#/state/store/types';

export interface EnrolmentWarning {
  link: string;
  /**
   * How far the trouble goes: the papers of the user's only store were turned down, others of their
   * stores can be worked in, or none can yet.
   */
  kind: 'turnedDown' | 'oneOfSeveral' | 'all';
}

const isHeldBack = ({ enrolledJiraStatus: status }: StoreRecord): boolean =>
  Boolean(status) && status !== JiraStatus.Done;

/**
 * Why the user can't go on: the papers of the current store are being checked, or those of all that
 * they could choose from. Nothing when there is a way on.
 */
export function findEnrolmentWarning({
  allStores = [],
  currentStore,
}: RootState['store']): EnrolmentWarning | undefined {
  const isNoneLeft = allStores.every(isHeldBack);
  const store = currentStore ?? (isNoneLeft ? allStores[0] : undefined);
  if (!store || !isHeldBack(store)) return undefined;
  const isTurnedDown = allStores.length === 1 && store.enrolledJiraStatus === JiraStatus.Cancel;
  const extent = isNoneLeft ? 'all' : 'oneOfSeveral';
  return { link: store.issueLink ?? '', kind: isTurnedDown ? 'turnedDown' : extent };
}

export function getEnrolmentTexts(
  Translate: TranslationResult['Translate'],
  { kind }: EnrolmentWarning,
) {
  const descriptions = {
    turnedDown: Translate.Verification_Personal_Documentation_Desc,
    oneOfSeveral: Translate.Verification_access_jira_process_desc,
    all: Translate.Verification_access_jira_process_desc_for_all_unverified,
  };
  return {
    buttonText:
      kind === 'turnedDown'
        ? Translate.Validate_Label
        : Translate.Verification_check_validation_status,
    description: descriptions[kind],
  };
}
