import { createAction, createReducer } from '@reduxjs/toolkit';

/** A write request that got no response. */
export interface UnconfirmedWrite {
  sentAt: number;
  /** Ids of the same kind of entries from before the request, if they could be loaded. */
  knownIds?: string[];
}

/**
 * Write requests without a response, by user, store and content. Saved, because the app may be
 * closed.
 */
export type UnconfirmedWritesState = Partial<Record<string, UnconfirmedWrite>>;

/**
 * For this long, an equal request is treated as a repetition and not as a new one. A user who was
 * offline may retry hours later and still mean the first request.
 */
export const maxUnconfirmedAgeMs = 24 * 60 * 60_000;

export const writeSent = createAction<UnconfirmedWrite & { key: string }>(
  'unconfirmedWrites/writeSent',
);
export const writeConfirmed = createAction<{ key: string }>('unconfirmedWrites/writeConfirmed');

const initialState: UnconfirmedWritesState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(writeSent, (state, { payload: { key, ...write } }) => {
      const open = Object.entries(state).filter(
        ([, known]) => known && write.sentAt - known.sentAt < maxUnconfirmedAgeMs,
      );
      return { ...Object.fromEntries(open), [key]: write };
    })
    .addCase(writeConfirmed, (state, { payload }) => {
      delete state[payload.key];
    });
});
