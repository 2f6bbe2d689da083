import { createAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { isRecord } from '#/utils/records';
import type { RootState } from './root-state';

/**
 * The saved state was loaded. `redux-persist` doesn't merge slices that handle this action
 * themselves.
 */
export const rehydrated = createAction<Partial<RootState> | undefined>(REHYDRATE);

/** Completes a saved slice: earlier versions of the app saved fewer fields, and no `storeId`. */
export function rehydrateSlice<State extends { storeId?: string }>(
  empty: State,
  saved: Partial<State>,
  { store }: Partial<RootState>,
): State {
  return { ...empty, ...saved, storeId: saved.storeId ?? store?.currentStoreId };
}

/** Fields that are an empty list at first and may hold a single record. */
const listsOrRecords: readonly string[] = ['tiers', 'notificationFilteredData'];

/** Fields that are undefined at first and hold a record later. */
const records: readonly string[] = ['userDetail'];

/**
 * Fields that nothing reads. Earlier versions have saved filters of the whole catalogue and copies of
 * the content in them, more than in the rest of their slices.
 */
const unreadFields: readonly string[] = [
  'allProductFilters',
  'beveragesProductFilters',
  'beveragesSubCategories',
  'htmlContentData',
  'productFilters',
  'snacksProductFilters',
  'snacksSubCategories',
];

function getKind(value: unknown): string {
  if (!isRecord(value)) return value === null ? 'null' : 'plain';
  return Array.isArray(value) ? 'list' : 'record';
}

function isOfSameKind(name: string, initial: unknown, saved: unknown): boolean {
  if (records.includes(name)) return getKind(saved) === 'record';
  if (initial === undefined || initial === null) return true;
  if (listsOrRecords.includes(name)) return isRecord(saved);
  return getKind(saved) === getKind(initial);
}

/** The same list, unless it has to change: a new one would no longer be frozen. */
function withoutNulls(value: unknown): unknown {
  return Array.isArray(value) && value.includes(null)
    ? value.filter((entry) => entry !== null)
    : value;
}

/**
 * Returns the fields of a saved slice that have the same type as in its initial state. The saved
 * data may be damaged, or come from a version of the app with other fields.
 */
export function pickUsableFields<State extends object>(
  initial: State,
  saved: unknown,
): Partial<State> {
  const initialFields: Readonly<Record<string, unknown>> = Object.fromEntries(
    Object.entries(initial),
  );
  const fields = Object.entries(isRecord(saved) ? saved : {}).filter(
    ([name]) => !unreadFields.includes(name),
  );
  const valid = fields.filter(([name, value]) => isOfSameKind(name, initialFields[name], value));
  const isDamaged = valid.length < fields.length;
  const usable = valid
    // What is missing now would count as loaded if its version stayed.
    .filter(([name]) => !isDamaged || !name.endsWith('Version'))
    // Defaults take the place of undefined, but not of null.
    .filter(([name, value]) => value !== null || initialFields[name] === null)
    .map(([name, value]) => [name, withoutNulls(value)]);
  return Object.fromEntries(usable);
}
