import { firstTexts, type OwnWording } from './first-texts';

let wordings: Readonly<Record<string, OwnWording>> = firstTexts;

export function setOwnTexts(texts: Readonly<Record<string, OwnWording>>): void {
  wordings = texts;
}

/**
 * Loaded with the first lazy screen, since the first page needs none of them. A screen without them
 * is better than none.
 */
export const loadOwnTexts = (): Promise<void> =>
  import('./own-texts').then(({ ownTexts }) => setOwnTexts(ownTexts)).catch(() => {});

/** Returns the app's own text for a key. The language can name a country, too, as "es_MX" does. */
export function getOwnText(key: string, language: string): string {
  const wording = wordings[key];
  return wording?.[language.slice(0, 2) as keyof OwnWording] ?? wording?.en ?? '';
}
