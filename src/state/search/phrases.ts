import { normalizeText } from '#/utils/texts';

/** As searches compare texts: "Café" and "CAFE" are the same. */
export const toSearchForm = (text: string) => normalizeText(text).toLowerCase();
