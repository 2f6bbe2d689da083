import { createAction, createReducer } from '@reduxjs/toolkit';

/** What went out, and of which nobody has heard since. */
export interface Doubt {
  sentAt: number;
  /** What of the same kind was there before it, where the service could tell. */
  knownIds?: string[];
}

/** By who has sent what from which store. Saved: the app may be closed before the answer is there. */
export type DoubtsState = Partial<Record<string, Doubt>>;

/**
 * Milliseconds in which the same errand is that one, and not the next. Who was out of reach tries again
 * hours later, and still means the first one.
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
