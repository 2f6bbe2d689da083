import type { SiteId } from '#/constants';
import type { LocalisedText, TranslationTable } from '#/state/global/types';
import { areaKeys, paymentErrorKeys, paymentMethodKeys } from './area-keys';
import { type FlatKeys, flatKeys } from './flat-keys';
import { getTranslationObject, getTranslationValue } from './lookup';
import { memberKey } from './member-key';

/** Resolves a text when it is read. */
export type TextRecord<Keys> = Readonly<Record<keyof Keys, string>>;

/** A text with variants, picked by the ending of their keys. */
export type OptionLookup = (options?: { endsWith?: string }) => string;

/** Whoever is handed the record of an area finds the common texts in it, too. */
type AreaRecords = {
  [Area in keyof typeof areaKeys]: TextRecord<(typeof areaKeys)[Area] & FlatKeys>;
};

export interface TranslationResult extends AreaRecords {
  translateTo: (key?: string) => string;
  translateToWithOption: (key?: string) => OptionLookup;
  fetchTranslationObject: (key?: string) => LocalisedText | undefined;
  Translate: TextRecord<FlatKeys>;
  /** The text of a member of `Translate` whose name comes with data. */
  translateMember: (name: string) => string;
  PaymentMethodTranslations: Readonly<
    Record<keyof typeof paymentMethodKeys, string> &
      Record<keyof typeof paymentErrorKeys, OptionLookup>
  >;
}

type Keys = Readonly<Record<string, string>>;

const listed = (keys: Keys, member: string) =>
  Object.hasOwn(keys, member) ? keys[member] : undefined;

function lazyRecord(keys: Keys, read: (key: string) => unknown): unknown {
  return new Proxy(keys, {
    get: (_, member) =>
      typeof member === 'string'
        ? read(listed(keys, member) ?? listed(flatKeys, member) ?? memberKey(member))
        : undefined,
  });
}

function createTranslation(
  siteId: SiteId,
  language: string,
  table: TranslationTable,
): TranslationResult {
  const request = { currentLanguage: language, allTransData: table, site_id: siteId };
  const translateTo = (placeHolder = '') => getTranslationValue({ ...request, placeHolder });
  const translateToWithOption =
    (placeHolder = ''): OptionLookup =>
    ({ endsWith } = {}) =>
      getTranslationValue({ ...request, placeHolder, endsWith });

  const paymentErrors: string[] = Object.values(paymentErrorKeys);
  const areas = Object.entries(areaKeys).map(([area, keys]) => [
    area,
    lazyRecord(keys, translateTo),
  ]);

  const flatTexts = lazyRecord(flatKeys, translateTo) as Readonly<Record<string, string>>;

  return {
    ...(Object.fromEntries(areas) as AreaRecords),
    translateTo,
    translateToWithOption,
    fetchTranslationObject: (key = '') => getTranslationObject(table, key, siteId),
    Translate: flatTexts as TranslationResult['Translate'],
    translateMember: (name) => flatTexts[name] ?? '',
    PaymentMethodTranslations: lazyRecord({ ...paymentMethodKeys, ...paymentErrorKeys }, (key) =>
      paymentErrors.includes(key) ? translateToWithOption(key) : translateTo(key),
    ) as TranslationResult['PaymentMethodTranslations'],
  };
}

const noTexts: TranslationTable = {};
const results = new WeakMap<TranslationTable, Map<string, TranslationResult>>();

/**
 * All text records of one site and language. Some 200 components ask for them on every drawing, so
 * they are made once for each table of texts and look a text up only when it is read.
 */
export function useTranslation(
  siteId: SiteId = -1,
  language = 'en',
  table = noTexts,
): TranslationResult {
  const ofTable = results.get(table) ?? new Map<string, TranslationResult>();
  results.set(table, ofTable);
  const key = `${siteId} ${language}`;
  const result = ofTable.get(key) ?? createTranslation(siteId, language, table);
  ofTable.set(key, result);
  return result;
}
