import { brainExecutionStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';

export function getPhotoSteps(
  translate: TranslationResult['Translate'],
  result?: string | false,
): string[] {
  return [
    translate.Ocelis_rewards_targets_ocelis_list_progressbar_take_photo,
    translate.Ocelis_rewards_targets_ocelis_list_progressbar_submit_photo,
    result || translate.Ocelis_rewards_targets_ocelis_list_progressbar_check_result,
  ];
}

/** Names of the icons that a bar of the new design renders. */
export type StepIconName = 'ok' | 'fail' | 'success' | 'camera' | 'checkList';

/** Returns the icons of a photo task. Servers have several names for the same status. */
export function getPhotoStepIcons(status?: string | null, isExpired = false): StepIconName[] {
  if (isExpired) return ['fail', 'fail', 'fail'];
  const word = status?.toLowerCase() ?? '';
  if (word.includes('approved')) return ['ok', 'ok', 'success'];
  if (word.includes('rejected')) return ['ok', 'ok', 'fail'];
  // The second step has a green tick until there is a result, also before the photos are sent.
  return [word.includes('initiated') ? 'camera' : 'ok', 'success', 'checkList'];
}

const { BUDGET_REVISION_IN_PROGRESS, Completed, SO_GENERATION_IN_PROGRESS } = brainExecutionStatus;

/**
 * Returns the number of completed steps of an order created from photos. The first step, taking the
 * photos, is always complete.
 */
export function countSmartOrderSteps(status?: string | null): number {
  const steps: Partial<Record<string, number>> = {
    [SO_GENERATION_IN_PROGRESS]: 2,
    [BUDGET_REVISION_IN_PROGRESS]: 2,
    [Completed]: 3,
  };
  return steps[status?.toUpperCase() ?? ''] ?? 1;
}
