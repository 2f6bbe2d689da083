import { createAction, createReducer } from '@reduxjs/toolkit';

/** What went out, and of which nobody has heard since. */
export interface UnconfirmedWrite {
  sentAt: number;
  /** What of the same kind was there before it, where the service could tell. */
  knownIds?: string[];
}

/** Errands without a response, by user, store and goods. Saved, since the app may be closed. */
export type UnconfirmedWritesState = Partial<Record<string, UnconfirmedWrite>>;

/**
 * Milliseconds in which an equal errand is the same one, and not the next. A user who was out of reach
 * tries again hours later, and still means the first one.
 */
export const maxUnconfirmedAgeMs = 24 * 60 * 60_000;

export const writeSent = createAction<UnconfirmedWrite & { key: string }>('doubts/raised');
export const writeConfirmed = createAction<{ key: string }>('doubts/settled');

const initialState: UnconfirmedWritesState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(writeSent, (state, { payload: { key, ...doubt } }) => {
      const open = Object.entries(state).filter(
        ([, known]) => known && doubt.sentAt - known.sentAt < maxUnconfirmedAgeMs,
      );
      return { ...Object.fromEntries(open), [key]: doubt };
    })
    .addCase(writeConfirmed, (state, { payload }) => {
      delete state[payload.key];
    });
});
