import type { CountryName } from '../../src/constants';
import { localise } from '../market';
import { getTexts } from '.';

/**
 * Returns the response of the translation service, with all languages: the user can switch the
 * language later without a new request.
 */
export function createTranslation(country: CountryName): string {
  const texts = Object.entries(getTexts(country));
  return JSON.stringify(
    Object.fromEntries(texts.map(([key, wording]) => [key, localise(country, wording)])),
  );
}
