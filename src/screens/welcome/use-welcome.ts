import { ContentTag } from '#/constants';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';

/** The slides of the welcome screen. */
export function useWelcome() {
  const { handleContentData } = useContent();
  const { currentLanguageCode } = useLanguage();
  return { slidesData: handleContentData(ContentTag.WELCOMEANIMATED) ?? [], currentLanguageCode };
}
