type Languages<Texts> = Readonly<Record<string, Texts>> | null | undefined;

/** The texts of a language, or of another country that speaks it. */
export function getLanguageWithFallback<Texts>(
  languages: Languages<Texts>,
  languageCode: string,
): Texts | undefined {
  if (!languages || !languageCode) return undefined;
  const [language = ''] = languageCode.split('_');
  const relative = Object.keys(languages).find((code) => code.startsWith(language));
  return languages[languageCode] ?? (relative === undefined ? undefined : languages[relative]);
}
