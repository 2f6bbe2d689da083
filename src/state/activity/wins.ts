import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ServerGame } from '#/types/activities';
import type { RootState } from '../root-state';
import { selectStoreId } from '../selectors';

/** A spin of the wheel whose points aren't claimed yet. */
export interface GameWin {
  /** Index of the slice at which the wheel has stopped. */
  slice: number;
  wonAt: number;
}

type WinsByGame = Partial<Record<ServerGame['Id'], GameWin>>;

/** Unclaimed wins by store. Saved, because the app may be closed before the user claims them. */
export type GameWinsState = Partial<Record<string, WinsByGame>>;

interface WinKey {
  storeId: string;
  gameId: ServerGame['Id'];
}

export const gameWon = createAction<WinKey & GameWin>('gameWins/gameWon');
/** The server has credited the points, or won't. */
export const winSettled = createAction<WinKey>('gameWins/winSettled');

/** The unclaimed wins of the current store. */
export const selectWins = (state: RootState): WinsByGame | undefined =>
  state.gameWins[selectStoreId(state) ?? ''];

const initialState: GameWinsState = {};

export default createReducer(initialState, (builder) => {
  builder
    .addCase(gameWon, (state, { payload: { storeId, gameId, ...win } }) => {
      state[storeId] = { ...state[storeId], [gameId]: win };
    })
    .addCase(winSettled, (state, { payload: { storeId, gameId } }) => {
      delete state[storeId]?.[gameId];
    });
});
