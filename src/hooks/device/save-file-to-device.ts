import { showAlert } from '#/platform/alert';
import { files } from '#/platform/files';
import type { SavedPath } from '#/platform/files/types';
import { invokeAsync } from '#/utils/deferred';

interface OutcomeTexts {
  successTitle: string;
  failedTitle: string;
  isShowFailedAlert?: boolean;
}

interface SaveRequest extends OutcomeTexts {
  /** Path of the file, which is moved, not copied. */
  sourcePath: string;
  /** Name of the file with its extension; the default is its current name. */
  fileName?: string;
}

/** Milliseconds before the message is shown: a closing pop-up would close it too. */
const alertDelayMs = 200;

/** Saves a file, and shows the result unless the system does. */
export async function saveAndNotify(
  save: () => Promise<SavedPath>,
  { successTitle, failedTitle, isShowFailedAlert = true }: OutcomeTexts,
): Promise<boolean> {
  try {
    if (await save()) invokeAsync(() => showAlert('', successTitle), alertDelayMs);
    return true;
  } catch (error) {
    console.warn('A file could not be saved.', error);
    if (isShowFailedAlert) invokeAsync(() => showAlert('', failedTitle), alertDelayMs);
    return false;
  }
}

/** Moves a file that the app has created to a folder where the user can find it. */
export function saveFileToDevice({ sourcePath, fileName, ...texts }: SaveRequest) {
  const ownName = sourcePath.slice(sourcePath.lastIndexOf('/') + 1);
  return saveAndNotify(() => files.save(sourcePath, fileName || ownName), texts);
}
