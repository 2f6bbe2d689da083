import { showAlert } from '#/platform/alert';
import { files } from '#/platform/files';
import type { SaveOutcome } from '#/platform/files/types';
import { invokeAsync } from '#/utils/deferred';

interface OutcomeTexts {
  successTitle: string;
  failedTitle: string;
  isShowFailedAlert?: boolean;
}

interface SaveRequest extends OutcomeTexts {
  /** Path of the file, which is moved, not copied. */
  sourcePath: string;
  /** Name of the file with its ending. Without it the file keeps its own name. */
  fileName?: string;
}

/** Milliseconds to wait with the message: a window that is just closing would take it along. */
const alertDelayMs = 200;

/** Saves, and tells the user how that ended where the system doesn't. */
export async function announceSaving(
  save: () => Promise<SaveOutcome>,
  { successTitle, failedTitle, isShowFailedAlert = true }: OutcomeTexts,
): Promise<boolean> {
  try {
    const outcome = await save();
    if (outcome === 'saved') invokeAsync(() => showAlert('', successTitle), alertDelayMs);
    return true;
  } catch (error) {
    console.warn('A file could not be saved.', error);
    if (isShowFailedAlert) invokeAsync(() => showAlert('', failedTitle), alertDelayMs);
    return false;
  }
}

/** Puts a file that the app has written where the user finds it. */
export function saveFileToDevice({ sourcePath, fileName, ...texts }: SaveRequest) {
  const ownName = sourcePath.slice(sourcePath.lastIndexOf('/') + 1);
  return announceSaving(() => files.save(sourcePath, fileName || ownName), texts);
}
