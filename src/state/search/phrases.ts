import { normalizeText } from '#/utils/texts';

/** What servers are asked for: "Café" and "CAFE" are the same. */
export const toSearchPhrase = (text: string) => normalizeText(text).toLowerCase();

/**
 * As the device compares texts. Turkish writes "fıstık" in capitals as "FISTIK", of which the small
 * letters are "fistik" everywhere else.
 */
export const toSearchForm = (text: string) => toSearchPhrase(text).replaceAll('ı', 'i');
