import { normalizeText } from '#/utils/texts';

/** Normalizes a phrase for the server: "Café" and "CAFE" are the same. */
export const toSearchPhrase = (text: string) => normalizeText(text).toLowerCase();

/**
 * Normalizes texts for comparing them on the device. Turkish writes "fıstık" in capitals as
 * "FISTIK", which becomes "fistik" in lower case everywhere else.
 */
export const toSearchForm = (text: string) => toSearchPhrase(text).replaceAll('ı', 'i');
