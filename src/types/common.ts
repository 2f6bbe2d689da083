import type { Dayjs } from 'dayjs';

/**
 * An id as its service sends it. Ids of one service are compared as they are, those of different
 * services as strings.
 */
export type RecordId = string | number;

/** A number that some services send as text, such as those of promotion rules. */
export type NumericText = number | `${number}`;

/** Texts by language code ("en", "pl_PL"). */
export type LocalisedText = Record<string, string>;

/** Text keys with their texts in every language loaded so far. */
export type TranslationTable = Record<string, LocalisedText>;

/**
 * Version of data that the app has saved. When the remote configuration announces another one
 * (`versionToStale`), the data is loaded again.
 */
export type Version = string | number;

export type DateInput = string | number | Date | Dayjs | null | undefined;

export interface LoaderHandle {
  show(): void;
  hide(): void;
  isLoading(): boolean;
}

export interface TransparentBackgroundModalHandle {
  show(): void;
  hide(): void;
}
