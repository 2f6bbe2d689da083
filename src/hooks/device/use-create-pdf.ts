import { useState } from 'react';
import { Platform } from 'react-native';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { files } from '#/platform/files';
import type { ContentItem } from '#/types/content';
import { RuntimePermission } from './runtime-permission';
import { saveAndNotify } from './save-file-to-device';

type GetContent = (tag: string) => { hasContent: boolean; contentData?: ContentItem };

/** Saves a document of the content, such as the terms and conditions, as a PDF. */
export function useCreatePDF() {
  const { Translate, PermissionTranslation } = useTranslate();
  const { getLocaleValue } = useLanguage();
  const [isDownloadLoading, setDownloadLoading] = useState(false);

  const downloadCreatePDF = async (fileName: string, getContent: GetContent, tag: string) => {
    const { STORAGE } = RuntimePermission.PERMISSIONS;
    const { granted } = await RuntimePermission(STORAGE, PermissionTranslation);
    if (!granted) return;
    const { hasContent, contentData } = getContent(tag);
    if (!hasContent) return;
    // Only on Android: elsewhere a system dialog shows the progress, and must not be covered by a
    // loader.
    setDownloadLoading(Platform.OS === 'android');
    await saveAndNotify(
      async () => {
        const html = getLocaleValue(contentData?.content);
        if (!html) throw new Error(`${tag} has no text in this language`);
        return files.savePage(html, fileName);
      },
      {
        successTitle: Translate.LegalPolicyView_PDFDownload_success,
        failedTitle: Translate.LegalPolicyView_PDFDownload_failed,
      },
    );
    setDownloadLoading(false);
  };

  return { downloadCreatePDF, isDownloadLoading };
}
