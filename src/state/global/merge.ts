import { asList } from '#/api/request-safely';
import type { ContentItem, GlobalState, LoadedLocales, TranslationTable, Version } from './types';

export interface LoadRequest {
  /** The language asked for. Without one the response replaces what is held. */
  locale?: string;
  refresh?: boolean;
  versionToStale?: Version;
}

type Fields = Readonly<Record<string, unknown>>;

function isRecord(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/**
 * The fetched data laid over the held one, record by record. What doesn't change keeps its identity.
 * `fromEntries` makes a field of "__proto__" too, where a spread would change the record's nature.
 */
function mergeDeep<Held>(held: Held, fetched: unknown): Held;
function mergeDeep(held: unknown, fetched: unknown): unknown {
  if (fetched === undefined || Object.is(held, fetched)) return held;
  if (!isRecord(held) || !isRecord(fetched)) return fetched;
  const changes = Object.entries(fetched)
    .map(([key, value]): [string, unknown] => [
      key,
      Object.hasOwn(held, key) ? mergeDeep(held[key], value) : value,
    ])
    .filter(([key, value]) => !Object.hasOwn(held, key) || value !== held[key]);
  return changes.length === 0 ? held : Object.fromEntries([...Object.entries(held), ...changes]);
}

/** Items that are in both keep their place and gain what was fetched; new ones follow. */
function mergeById(held: readonly ContentItem[], fetched: readonly ContentItem[]): ContentItem[] {
  const items = new Map(held.map((item) => [item.id, item]));
  for (const item of fetched) {
    const known = items.get(item.id);
    items.set(item.id, known ? mergeDeep(known, item) : item);
  }
  return [...items.values()];
}

function mergeData<Data extends TranslationTable | ContentItem[]>(
  held: Data,
  fetched: Data,
  request: LoadRequest,
): Data;
function mergeData(
  held: TranslationTable | ContentItem[],
  fetched: TranslationTable | ContentItem[],
  { refresh, locale }: LoadRequest,
) {
  if (refresh || !locale || Object.keys(held).length === 0) return fetched;
  return Array.isArray(held) && Array.isArray(fetched)
    ? mergeById(held, fetched)
    : mergeDeep(held, fetched);
}

/** The languages that fetched texts or content items carry, in order of appearance. */
function getLanguages(fetched: TranslationTable | ContentItem[]): string[] {
  const texts = Array.isArray(fetched) ? fetched.map((item) => item.title) : Object.values(fetched);
  const languages = new Set<string>();
  for (const text of texts) {
    for (const language in text) languages.add(language);
  }
  return [...languages];
}

/**
 * What a field holds after a response, and in which languages. Texts of languages loaded earlier
 * stay, unless the request was for a fresh start.
 */
export function mergeFetched<Field extends keyof LoadedLocales>(
  state: GlobalState,
  field: Field,
  fetched: GlobalState[Field],
  request: LoadRequest,
): { data: GlobalState[Field]; locales: string[] } {
  const known = request.refresh ? [] : state.locales[field];
  return {
    data: mergeData(state[field], fetched, request),
    locales: [...new Set([...known, ...getLanguages(fetched)])],
  };
}

/** Mends items that editors left half filled: without the id that screens need, or with gaps. */
export const completeItems = (items: readonly ContentItem[]): ContentItem[] =>
  (asList(items) ?? []).map((item, index) => {
    const fields = Object.entries(item).map(([name, value]) => [
      name,
      Array.isArray(value) ? asList(value) : value,
    ]);
    return { ...Object.fromEntries(fields), id: String(item.id ?? `unnamed ${index}`) };
  });

/** Content items with their HTML in the place of the plain text. */
export function createHtmlContentData(items: readonly ContentItem[]): ContentItem[] {
  return items.map((item) => ({ ...item, content: item.contentWithTags }));
}
