import type { ApiConfig } from '#/api/api-config';
import { client } from '#/api/client';
import { DASHES_REGEX, TYPOGRAPHIC_APOSTROPHES_REGEX, TYPOGRAPHIC_QUOTES_REGEX } from '#/constants';
import type { SearchHit } from './types';

/** Replaces typographic quotes and dashes, which keyboards insert but product names don't have. */
function toPlainPunctuation(phrase: string): string {
  return phrase
    .replace(TYPOGRAPHIC_APOSTROPHES_REGEX, "'")
    .replace(TYPOGRAPHIC_QUOTES_REGEX, '"')
    .replace(DASHES_REGEX, '-');
}

export const SearchElasticProductsApi = {
  searchElasticProducts(config: ApiConfig, { searchPhrase }: { searchPhrase: string }) {
    const value = encodeURIComponent(toPlainPunctuation(searchPhrase));
    return client.get<SearchHit[]>(
      { ...config, API_URL: config.API_URL_BFF, 'bff-call': true },
      `elastic-products/search-8fields?value=${value}`,
    );
  },
};
