type Languages<Texts> = Readonly<Record<string, Texts>> | null | undefined;

/**
 * Returns the texts of a language. Falls back to those of another country with the same language.
 */
export function getLanguageWithFallback<Texts>(
  languages: Languages<Texts>,
  languageCode: string,
): Texts | undefined {
  if (!languages || !languageCode) return undefined;
  const [language = ''] = languageCode.split('_');
  const relative = Object.keys(languages).find((code) => code.startsWith(language));
  return languages[languageCode] ?? (relative === undefined ? undefined : languages[relative]);
}
