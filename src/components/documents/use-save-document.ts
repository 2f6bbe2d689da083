import { useCreatePDF } from '#/hooks/device/use-create-pdf';
import { useSubmission } from '#/hooks/forms/use-submission';
import type { useDocument } from './use-document';

/** Lets the user save a document that has a text in their language. */
export function useSaveDocument(
  { item, html }: ReturnType<typeof useDocument>,
  tag: string,
  /** Name of the file; undefined where saving isn't offered. */
  fileName: string | undefined,
) {
  const { downloadCreatePDF, isDownloadLoading } = useCreatePDF();
  const canSave = fileName !== undefined && html !== '';
  const { submit } = useSubmission(async () => {
    if (!canSave) return;
    const contentData = item && { ...item, content: item.contentWithTags };
    await downloadCreatePDF(fileName, () => ({ hasContent: true, contentData }), tag);
  });
  return { canSave, isSaving: isDownloadLoading, save: () => void submit() };
}
