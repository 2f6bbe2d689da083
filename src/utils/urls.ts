import { VALID_URL_REGEX } from '#/constants';

type QueryFields = object;

function encodePair(name: string, value: unknown): string {
  return `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`;
}

function presentFields(fields: QueryFields): [string, unknown][] {
  return Object.entries(fields).filter(([, value]) => value !== null && value !== undefined);
}

/** Query text without "?"; a list gives one pair for each entry, under the name and "[]". */
export function encodedQueryString(fields: QueryFields): string {
  return presentFields(fields)
    .flatMap(([name, value]) =>
      Array.isArray(value)
        ? value.map((entry) => encodePair(`${name}[]`, entry))
        : encodePair(name, value),
    )
    .join('&');
}

/** `encodedQueryString`, but a list stays one value, separated by commas. */
export function encodedQueryStringNonArray(fields: QueryFields): string {
  return presentFields(fields)
    .map(([name, value]) => encodePair(name, value))
    .join('&');
}

/** Query text with its "?", to be put behind a path. */
export function jsonToQueryString(fields: QueryFields): string {
  const query = encodedQueryStringNonArray(fields);
  return query && `?${query}`;
}

export function addQueryParam(
  address: string | undefined,
  name: string,
  value: string | number,
): string {
  const [page = '', ...fragment] = (address ?? '').split('#');
  const separator = page.includes('?') ? '&' : '?';
  return [page + separator + encodePair(name, value), ...fragment].join('#');
}

export function isValidUrlRegx(address?: string | null): boolean {
  return Boolean(address) && VALID_URL_REGEX.test(address ?? '');
}

/**
 * The last segment of an address. Decoded, the segment may hold "/" or "..": it is no path of its
 * own accord.
 */
export function extractFileName(address: string): string {
  const segment = address.slice(address.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Whether a text from outside leads to a page or to somebody, and not into an app. */
export const isOutsideAddress = (text: string): boolean =>
  /^\s*(https?:\/\/|mailto:|tel:)/i.test(text);
