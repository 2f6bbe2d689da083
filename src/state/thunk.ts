import type { Store, ThunkAction, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './root-state';

/** An asynchronous action. `dispatch` returns its result. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;

export type AppDispatch = ThunkDispatch<RootState, unknown, UnknownAction>;

export interface AppStore extends Store<RootState> {
  dispatch: AppDispatch;
}
