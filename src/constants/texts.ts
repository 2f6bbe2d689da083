import type { FlatKeys } from '#/i18n/flat-keys';

/** The name of a text in `Translate`. */
export type TextName = keyof FlatKeys;

/** What a function takes that is handed `Translate`, or the record of an area: a misspelt name doesn't compile. */
export type Texts = Readonly<Partial<Record<TextName, string>>>;

export const readText = (texts: Texts, name: TextName): string => texts[name] ?? '';
