import type { ProductText } from '#/domain/pricing/types';
import type { TranslationTable } from '#/state/global/types';
import { useAppSelector } from '#/state/hooks';
import { selectLanguage } from '#/state/selectors';
import { defaultLanguageCode } from './languages';

const englishTexts = new WeakMap<TranslationTable, ReadonlySet<string | undefined>>();

function isEnglish(text: string, table: TranslationTable): boolean {
  const texts = englishTexts.get(table) ?? new Set(Object.values(table).map(({ en }) => en));
  englishTexts.set(table, texts);
  return texts.has(text);
}

/**
 * Tells in which language a text is worded: that of the app, or English, in which names stand
 * everywhere, and whatever nobody has translated.
 */
export function useTextLanguage() {
  const current = useAppSelector(selectLanguage) ?? defaultLanguageCode;
  const table = useAppSelector((state) => state.global.translation);
  return (text: ProductText | null | undefined): string => {
    const isSame = typeof text === 'string' ? isEnglish(text, table) : text?.en === text?.[current];
    return isSame ? 'en' : current;
  };
}
