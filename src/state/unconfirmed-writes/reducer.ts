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
 * For this long, the order history is searched for an order without a response before the same is
 * sent again. The user may only come back to it after a long weekend.
 */
export const maxUnconfirmedAgeMs = 4 * 24 * 60 * 60_000;

/** For this long, the same order or transfer is a retry. After that it is a new one. */
export const maxRetryAgeMs = 30 * 60_000;

/** Milliseconds after which a slow server has processed a request, or never will. */
export const maxProcessingMs = 2 * 60_000;

/** Number of open requests to keep. Their age would be wrong after a change of the clock. */
export const keptWrites = 50;

export const writeSent = createAction<UnconfirmedWrite & { key: string }>(
  'unconfirmedWrites/writeSent',
);
export const writeConfirmed = createAction<{ key: string }>('unconfirmedWrites/writeConfirmed');

const initialState: UnconfirmedWritesState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(writeSent, (state, { payload: { key, ...write } }) => {
      const others = Object.entries(state).filter(([known]) => known !== key);
      return Object.fromEntries([...others, [key, write]].slice(-keptWrites));
    })
    .addCase(writeConfirmed, (state, { payload }) => {
      delete state[payload.key];
    });
});
