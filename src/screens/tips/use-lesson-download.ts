import { Platform } from 'react-native';
import { fetchFile } from '#/hooks/device/fetch-file';
import { RuntimePermission } from '#/hooks/device/runtime-permission';
import { saveFileToDevice } from '#/hooks/device/save-file-to-device';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useTranslate } from '#/i18n/use-translate';
import { showAlert } from '#/platform/alert';
import type { ContentItem } from '#/types/content';
import { extractFileName } from '#/utils/urls';

/** Saves the document of a lesson, once the user lets the app write files. */
export function useLessonDownload() {
  const { PermissionTranslation, SellMoreViewTranslation: texts } = useTranslate();
  const { submit, isBusy } = useSubmission(async (item?: ContentItem) => {
    const { STORAGE } = RuntimePermission.PERMISSIONS;
    const { granted } = await RuntimePermission(STORAGE, PermissionTranslation);
    const address = item?.attachment?.[0]?.attachmentUrl;
    if (!granted || !address) return;
    const fileName = extractFileName(address);
    const sourcePath = await fetchFile(address, fileName).catch(() => undefined);
    if (!sourcePath) {
      showAlert('', texts.fileDownloadFailed);
      return;
    }
    await saveFileToDevice({
      sourcePath,
      fileName,
      successTitle: texts.fileDownloadSuccessfully,
      failedTitle: texts.fileDownloadFailed,
    });
  });
  return {
    handleDownloadFIle: submit,
    // Other platforms show the progress in a system window, which a loader would cover.
    attachmentLoader: isBusy && Platform.OS === 'android',
  };
}
