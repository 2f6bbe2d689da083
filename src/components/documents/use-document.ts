import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { findDocument } from '#/hooks/session/legal-documents';
import { useElapsed } from '#/hooks/ui/use-elapsed';

/** Returns a document of the content service in its current version. */
export function useDocument(tag: string) {
  const { getLocaleValue } = useLanguage();
  const { contentData, handleContentData } = useContent();
  // Before a store is selected, only documents for all stores are available.
  const item = handleContentData(tag)?.[0] ?? findDocument(contentData, tag);
  return {
    isLoading: contentData.length === 0,
    item,
    title: getLocaleValue(item?.title),
    /** The document's text; empty when there is none in the user's language. */
    html: getLocaleValue(item?.contentWithTags),
  };
}

const loaderTimeMs = 1000;

/** Returns the same for a legal document, whose loader is shown for a while. */
export function useLegalDocument(tag: string) {
  const document = useDocument(tag);
  const hasWaited = useElapsed(loaderTimeMs);
  const isWaiting = document.item !== undefined && !hasWaited;
  return { ...document, isLoading: document.isLoading || isWaiting };
}
