import type { FlatKeys } from '#/i18n/flat-keys';

export type TextName = keyof FlatKeys;

/**
 * Parameter type for functions that receive `Translate` or the texts of an area. A misspelt key
 * causes a compile error.
 */
export type Texts = Readonly<Partial<Record<TextName, string>>>;

export const readText = (texts: Texts, name: TextName): string => texts[name] ?? '';
