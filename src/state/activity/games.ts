import type { ApiConfig } from '#/api/api-config';
import { ActivityAPI, type LeaderBoard } from '#/api/endpoints/activities';
import { isFinalRejection } from '#/api/failures';
import { getRemoteFlags } from '#/api/remote-flags';
import { asFilled, asList, requestOrUndefined, requestSafely } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import type { ServerGame } from '#/types/activities';
import { handleSetGames } from '#/utils/games';
import { loadForStore } from '../load-for-store';
import { findPointsEntries } from '../reward/points-entries';
import { sendOnce } from '../send-once';
import type { AppThunk } from '../thunk';
import {
  sendWithoutDuplicates,
  type WriteResult,
} from '../unconfirmed-writes/send-without-duplicates';
import { fetchGameFailure, fetchGameSuccess, initGames } from './reducer';
import { gameWon, selectWins, winSettled } from './wins';

type GameId = ServerGame['Id'];

/** Result of a spin: the index of the slice at which the wheel stops, and the remaining tries. */
interface Spin {
  slice: number;
  triesLeft: number;
}

/** Loads the games of the store. */
export const getGamesListData =
  (_request: object, config: ApiConfig): AppThunk<Promise<ServerGame[]>> =>
  async (dispatch) => {
    dispatch(initGames());
    const games = await dispatch(
      loadForStore({
        name: 'games',
        config,
        request: () => ActivityAPI.getGamesListData(config),
        select: ({ data }) => asList(data),
        onSuccess: (list) => fetchGameSuccess(handleSetGames(list, Date.now())),
        onError: () => fetchGameFailure([]),
      }),
    );
    return games ?? [];
  };

/** Loads the leader board of a game: the store's own rank and the others near it. */
export const getLeaderBoardData = (
  request: { gameId: GameId; useRewardsBFF?: boolean },
  config: ApiConfig,
): AppThunk<Promise<LeaderBoard | undefined>> =>
  loadForStore({
    name: 'gameLeaderBoard',
    config,
    request: () => ActivityAPI.getGameLeaderBoardData(request, config),
    select: asFilled,
  });

/**
 * Sends a play. Returns `undefined` when its result is unknown. While a play is being sent, the
 * same one isn't sent again.
 */
const sendPlay =
  <Body, Value>(
    kind: string,
    play: { id: GameId },
    config: ApiConfig,
    request: () => Promise<ApiResponse<Body>>,
    read: (body: Body) => Value,
  ): AppThunk<Promise<NonNullable<Value> | undefined>> =>
  () => {
    const write = { kind, storeId: config.STOREID, contentKey: JSON.stringify(play) };
    return sendOnce(write, () => requestOrUndefined(request, read));
  };

/**
 * Turns the wheel of fortune: the server decides where it stops. A win is saved until its points
 * are claimed.
 */
export const getGameWOFSpinResultAction =
  ({ game }: { game: ServerGame }, config: ApiConfig): AppThunk<Promise<Spin | undefined>> =>
  async (dispatch) => {
    const { Id: id } = game;
    const result = await dispatch(
      sendPlay(
        'spin',
        { id },
        config,
        () => ActivityAPI.getGameWOFSpinResult({ id }, config),
        ({ success, data }) => (success === true ? data : undefined),
      ),
    );
    const slice = Number(result?.sliceWon) - 1;
    const settings = game.GameSettings?.SliceSettings?.[slice];
    if (!settings) return undefined;
    if (settings.Point) {
      dispatch(gameWon({ storeId: config.STOREID, gameId: id, slice, wonAt: Date.now() }));
    }
    return { slice, triesLeft: result?.AvailableDailyLimit ?? 0 };
  };

/** Sends the score that the game's web page has reported. */
export const submitGameScore = (play: { id: GameId; score: unknown }, config: ApiConfig) =>
  sendPlay('score', play, config, () => ActivityAPI.submitGameScore(play, config), asFilled);

/** Sends whether the quiz was passed, and returns whether the server has credited the points. */
async function sendQuiz(
  play: { id: GameId; isCorrect: boolean },
  config: ApiConfig,
): Promise<WriteResult<never>> {
  const result = await requestSafely(
    () => ActivityAPI.submitQuizPoint(play, config),
    ({ success }) => success !== false,
  );
  if ('value' in result) return { outcome: result.value ? 'accepted' : 'rejected' };
  return { outcome: isFinalRejection(result.failure) ? 'rejected' : 'noResponse' };
}

/**
 * Claims the points of the last spin, and returns whether they were credited. A wrong quiz answer
 * earns none.
 */
export const submitQuizRedemption =
  (
    { game, isCorrect }: { game: ServerGame; isCorrect: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { ActivitySlug: slug, Id: id } = game;
    const { STOREID: storeId } = config;
    const send = () => sendQuiz({ id, isCorrect }, config);
    if (!isCorrect) {
      dispatch(winSettled({ storeId, gameId: id }));
      await send();
      return false;
    }
    const { useRewardsBFF } = getRemoteFlags();
    const { outcome } = await dispatch(
      sendWithoutDuplicates({
        kind: 'quiz',
        storeId,
        contentKey: `${id} ${selectWins(getState())?.[id]?.wonAt}`,
        findEqual: () =>
          findPointsEntries(
            { storeId, useRewardsBFF },
            ({ tags }) => slug !== undefined && [tags].flat().includes(slug),
            config,
          ),
        send,
      }),
    );
    if (outcome !== 'noResponse') dispatch(winSettled({ storeId, gameId: id }));
    return outcome === 'accepted';
  };
