import { useSubmission } from '#/hooks/forms/use-submission';
import { showAlert } from '#/platform/alert';
import { files } from '#/platform/files';
import type { ContentAttachment } from '#/types/content';
import { extractFileName } from '#/utils/urls';
import { fetchFile } from './fetch-file';

/** Saves a document of the content service where the user can find it, and shows the result. */
export function useDocumentDownload() {
  'use no memo';
  const { submit, isBusy } = useSubmission(async ({ attachmentUrl = '' }: ContentAttachment) => {
    const name = extractFileName(attachmentUrl);
    try {
      const path = name && (await fetchFile(attachmentUrl, name));
      if (!path) {
        showAlert('Download Failed', 'There was an error downloading the file.');
        return;
      }
      const savedPath = await files.save(path, name);
      if (savedPath) showAlert('Download Complete', `File saved at ${savedPath}`);
    } catch (error) {
      console.warn('A document could not be downloaded.', error);
      showAlert('Error', 'An error occurred during the download.');
    }
  });
  return { documentDownload: submit, isDownloading: isBusy };
}
