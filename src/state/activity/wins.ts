import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ServerGame } from '#/types/activities';
import type { RootState } from '../root-state';
import { selectStoreId } from '../selectors';

/** A play that still has to be sent: the server may not have counted it. */
export interface OpenPlay {
  /** The tries that the store had before. Fewer ones show that the play has counted. */
  triesLeft: number;
  /** The score of a game on a page of its own. */
  score?: unknown;
}

/** A spin of the wheel whose points aren't claimed yet, or a play without a response. */
export interface GameWin extends Partial<OpenPlay> {
  /**
   * Index of the slice at which the wheel has stopped. Missing if that response was lost: the spin
   * may have won nothing.
   */
  slice?: number;
  wonAt: number;
}

type WinsByGame = Partial<Record<ServerGame['Id'], GameWin>>;

/** Unclaimed wins by store. Saved, because the app may be closed before the user claims them. */
export type GameWinsState = Partial<Record<string, WinsByGame>>;

interface WinKey {
  storeId: string;
  gameId: ServerGame['Id'];
}

export const gamePlayed = createAction<WinKey & OpenPlay & { wonAt: number }>(
  'gameWins/gamePlayed',
);
export const gameWon = createAction<WinKey & GameWin>('gameWins/gameWon');
/** The server has credited the points, or won't. */
export const winSettled = createAction<WinKey>('gameWins/winSettled');

/** The unclaimed wins of the current store. */
export const selectWins = (state: RootState): WinsByGame | undefined =>
  state.gameWins[selectStoreId(state) ?? ''];

/** Returns the current store's last play of a game, if it has no response. */
export function findOpenPlay(state: RootState, gameId: ServerGame['Id']): OpenPlay | undefined {
  const { triesLeft, score } = selectWins(state)?.[gameId] ?? {};
  return triesLeft === undefined ? undefined : { triesLeft, score };
}

const initialState: GameWinsState = {};

export default createReducer(initialState, (builder) => {
  const keep = (
    state: GameWinsState,
    { payload: { storeId, gameId, ...win } }: { payload: WinKey & GameWin },
  ) => {
    state[storeId] = { ...state[storeId], [gameId]: win };
  };
  builder
    .addCase(gamePlayed, keep)
    .addCase(gameWon, keep)
    .addCase(winSettled, (state, { payload: { storeId, gameId } }) => {
      delete state[storeId]?.[gameId];
    });
});
