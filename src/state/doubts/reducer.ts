import { createAction, createReducer } from '@reduxjs/toolkit';

/** What went out, and of which nobody has heard since. */
export interface Doubt {
  sentAt: number;
  /** What of the same kind was there before it, where the service could tell. */
  knownIds?: string[];
}

/** Errands without an answer, by user, store and goods. Saved, since the app may be closed. */
export type DoubtsState = Partial<Record<string, Doubt>>;

/**
 * Milliseconds in which an equal errand is the same one, and not the next. A user who was out of reach
 * tries again hours later, and still means the first one.
 */
export const longestDoubt = 24 * 60 * 60_000;

export const doubtRaised = createAction<Doubt & { key: string }>('doubts/raised');
export const doubtSettled = createAction<{ key: string }>('doubts/settled');

const initialState: DoubtsState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(doubtRaised, (state, { payload: { key, ...doubt } }) => {
      const open = Object.entries(state).filter(
        ([, known]) => known && doubt.sentAt - known.sentAt < longestDoubt,
      );
      return { ...Object.fromEntries(open), [key]: doubt };
    })
    .addCase(doubtSettled, (state, { payload }) => {
      delete state[payload.key];
    });
});
