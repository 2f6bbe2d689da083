/** Sets the language of the app, such as "pl_PL", for screen readers. */
export type ShowLanguage = (languageCode: string) => void;
