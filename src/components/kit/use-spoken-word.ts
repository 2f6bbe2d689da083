import { useTranslate } from '#/i18n/use-translate';

/** What screen readers say of controls that show a sign only. In English until the texts are loaded. */
const words = {
  back: ['text.previous', 'Back'],
  backToTop: ['accessibility.back_to_top', 'Back to top'],
  clear: ['product.search.clearsearch', 'Clear'],
  close: ['close.label', 'Close'],
  loading: ['accessibility.loading', 'Loading'],
  next: ['authentication.next_btn_label', 'Next'],
  search: ['general.search.placeholder', 'Search'],
} as const;

export function useSpokenWord(word: keyof typeof words): string {
  const { translateTo } = useTranslate();
  const [key, english] = words[word];
  return translateTo(key) || english;
}
