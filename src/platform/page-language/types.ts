/** Tells the device in what language the app speaks, such as "pl_PL": screen readers go by it. */
export type ShowLanguage = (languageCode: string) => void;
