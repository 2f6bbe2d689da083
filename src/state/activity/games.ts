import type { ApiConfig } from '#/api/api-config';
import { ActivityAPI, type LeaderBoard } from '#/api/endpoints/activities';
import { asFilled, asList, requestOrUndefined } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { handleSetGames } from '#/utils/games';
import { loadForStore } from '../load-for-store';
import { sendOnce } from '../send-once';
import type { AppThunk } from '../thunk';
import { fetchGameFailure, fetchGameSuccess, initGames } from './reducer';
import type { ServerGame } from './types';

type GameId = ServerGame['Id'];

/** The games of the store. */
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
        onSuccess: (list) => fetchGameSuccess(handleSetGames(list)),
        onError: () => fetchGameFailure([]),
      }),
    );
    return games ?? [];
  };

/** How a store has done in a game, and others beside it. */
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
 * Sends a play. Nothing comes back when nobody knows what has become of it. The same play, asked for
 * again while it is under way, is not sent a second time.
 */
const sendPlay =
  <Body, Value>(
    kind: string,
    play: { id: GameId },
    config: ApiConfig,
    ask: () => Promise<ApiResponse<Body>>,
    read: (body: Body) => Value,
  ): AppThunk<Promise<NonNullable<Value> | undefined>> =>
  () => {
    const write = { kind, storeId: config.STOREID, contentKey: JSON.stringify(play) };
    return sendOnce(write, () => requestOrUndefined(ask, read));
  };

/** Turns the wheel of fortune: the server decides where it stops. */
export const getGameWOFSpinResultAction = (play: { id: GameId }, config: ApiConfig) =>
  sendPlay(
    'spin',
    play,
    config,
    () => ActivityAPI.getGameWOFSpinResult(play, config),
    ({ success, data }) => (success === true ? data : undefined),
  );

/** The score that a game's own page has reported. */
export const submitGameScore = (play: { id: GameId; score: unknown }, config: ApiConfig) =>
  sendPlay('score', play, config, () => ActivityAPI.submitGameScore(play, config), asFilled);

/** Asks for the points of the last spin; whoever has answered its quiz wrongly gets none. */
export const submitQuizRedemption = (play: { id: GameId; isCorrect: boolean }, config: ApiConfig) =>
  sendPlay(
    'quiz',
    play,
    config,
    () => ActivityAPI.submitQuizPoint(play, config),
    (body) => body.success !== false || undefined,
  );
