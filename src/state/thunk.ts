import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from './root-state';

/** An asynchronous action. Dispatching it gives its result. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;
