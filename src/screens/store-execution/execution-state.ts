import { storeExecutionStatus } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import type { StoreExecutionTargetRecord } from '#/types/activities';

type Notice = keyof TranslationResult['StoreExecutionTranslation'];

const { Approved, Completed, Rejected, Submitted } = storeExecutionStatus;

/** The notice for each status of the photos that a store has handed in. */
const notices: Partial<Record<string, Notice>> = {
  [Submitted]: 'notify_review',
  [Approved]: 'notify_success',
  [Completed]: 'notify_success',
  [Rejected]: 'notify_photos_rejected',
};

/**
 * Returns whether the store can still change its photos of a display, and the notice about their
 * status.
 */
export function getExecutionState(
  { isImageUploaded, status = '' }: NonNullable<StoreExecutionTargetRecord['store']>,
  daysLeft: number,
): { isOpen: boolean; notice?: Notice } {
  const notice = notices[status];
  if (notice) return { isOpen: false, notice };
  if (daysLeft < 0) return { isOpen: false, notice: 'challenge_ended' };
  return { isOpen: true, notice: isImageUploaded ? undefined : 'notify_no_photos' };
}
