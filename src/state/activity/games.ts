import type { ApiConfig } from '#/api/api-config';
import { ActivityAPI, type LeaderBoard } from '#/api/endpoints/activities';
import { isFinalRejection } from '#/api/failures';
import { getRemoteFlags } from '#/api/remote-flags';
import { asFilled, asList, requestOrUndefined, requestSafely } from '#/api/request-safely';
import type { ApiResponse } from '#/api/response';
import { Error as ErrorTexts } from '#/constants';
import { isSameId } from '#/domain/pricing/memoize';
import type { ServerGame } from '#/types/activities';
import { handleSetGames } from '#/utils/games';
import { loadForStore } from '../load-for-store';
import { showOverlayAction } from '../overlay/actions';
import { findPointsEntries } from '../reward/points-entries';
import { sendOnce } from '../send-once';
import type { AppThunk } from '../thunk';
import {
  sendWithoutDuplicates,
  type WriteResult,
  withShortTimeout,
} from '../unconfirmed-writes/send-without-duplicates';
import { fetchGameFailure, fetchGameSuccess, initGames } from './reducer';
import { findOpenPlay, gamePlayed, gameWon, type OpenPlay, selectWins, winSettled } from './wins';

type GameId = ServerGame['Id'];

/**
 * Result of a spin: the index of the slice at which the wheel stops, if its response wasn't lost,
 * and the remaining tries.
 */
interface Spin {
  slice?: number;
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

/** Loads how often the store can still play a game today; `undefined` when that fails. */
const loadTriesLeft = (id: GameId, config: ApiConfig) =>
  requestOrUndefined(
    () => ActivityAPI.getGamesListData(withShortTimeout(config)),
    ({ data }) => asList(data)?.find(({ Id }) => isSameId(Id, id))?.AvailableDailyLimit,
  );

interface PlayResult<Value> extends Pick<WriteResult<never>, 'outcome'> {
  /** The response; undefined when only a used try has shown that the play has counted. */
  value?: Value;
  /** The remaining tries, if there is no response. */
  triesLeft?: number;
}

/**
 * Sends a play. Without a response it is kept, and the next attempt sends it again, unless a try is
 * gone: then it has counted. While it is being sent, the same game isn't sent again.
 */
const sendPlay =
  <Body, Value>(
    { id, ...play }: { id: GameId } & OpenPlay,
    config: ApiConfig,
    request: () => Promise<ApiResponse<Body>>,
    read: (body: Body) => Value,
  ): AppThunk<Promise<PlayResult<NonNullable<Value>>>> =>
  (dispatch, getState) => {
    const { STOREID: storeId } = config;
    const settle = <Result>(result: Result): Result => {
      dispatch(winSettled({ storeId, gameId: id }));
      return result;
    };
    return sendOnce({ kind: 'play', storeId, contentKey: String(id) }, async () => {
      const earlier = findOpenPlay(getState(), id);
      let { triesLeft: triesBefore } = play;
      if (earlier) {
        const triesLeft = await loadTriesLeft(id, config);
        if (triesLeft === undefined) return { outcome: 'noResponse' };
        if (triesLeft < earlier.triesLeft) return settle({ outcome: 'accepted', triesLeft });
        triesBefore = triesLeft;
      }
      const sent = { ...play, ...earlier, triesLeft: triesBefore };
      dispatch(gamePlayed({ storeId, gameId: id, ...sent, wonAt: Date.now() }));

      const result = await requestSafely(request, read);
      if ('value' in result) return settle({ outcome: 'accepted', value: result.value });
      if (isFinalRejection(result.failure)) return settle({ outcome: 'rejected' });
      const triesLeft = await loadTriesLeft(id, config);
      return triesLeft !== undefined && triesLeft < triesBefore
        ? settle({ outcome: 'accepted', triesLeft })
        : { outcome: 'noResponse' };
    });
  };

/**
 * Turns the wheel of fortune: the server decides where it stops. A win is saved until its points
 * are claimed, and so is a spin that has counted without a response.
 */
export const getGameWOFSpinResultAction =
  (
    { game, triesLeft }: { game: ServerGame; triesLeft: number },
    config: ApiConfig,
  ): AppThunk<Promise<Spin | undefined>> =>
  async (dispatch) => {
    const { Id: id } = game;
    const { outcome, value, ...spin } = await dispatch(
      sendPlay(
        { id, triesLeft },
        config,
        () => ActivityAPI.getGameWOFSpinResult({ id }, config),
        ({ success, data }) => (success === true ? data : undefined),
      ),
    );
    if (outcome !== 'accepted') return undefined;
    const win = { storeId: config.STOREID, gameId: id, wonAt: Date.now() };
    if (!value) {
      dispatch(gameWon(win));
      return { triesLeft: spin.triesLeft ?? 0 };
    }
    const slice = Number(value.sliceWon) - 1;
    const settings = game.GameSettings?.SliceSettings?.[slice];
    if (!settings) return undefined;
    if (settings.Point) dispatch(gameWon({ ...win, slice }));
    return { slice, triesLeft: value.AvailableDailyLimit ?? 0 };
  };

/**
 * Sends the score that the game's web page has reported, or an earlier one that has no response yet.
 * Returns it with the remaining tries if it has counted, and otherwise shows an error.
 */
export const submitGameScore =
  (
    { id, ...play }: { id: GameId } & OpenPlay,
    config: ApiConfig,
  ): AppThunk<Promise<OpenPlay | undefined>> =>
  async (dispatch, getState) => {
    const { score } = findOpenPlay(getState(), id) ?? play;
    const { outcome, value, triesLeft } = await dispatch(
      sendPlay(
        { id, ...play },
        config,
        () => ActivityAPI.submitGameScore({ id, score }, config),
        asFilled,
      ),
    );
    if (outcome === 'accepted') {
      return { score, triesLeft: value?.AvailableDailyLimit ?? triesLeft ?? 0 };
    }
    dispatch(showOverlayAction(outcome === 'noResponse' ? ErrorTexts.score_unsent : undefined));
  };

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
 * Claims the points of the last spin, and returns whether they were credited, or that a spin with a
 * lost response has won none. A wrong quiz answer earns none.
 */
export const submitQuizRedemption =
  (
    { game, isCorrect }: { game: ServerGame; isCorrect: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<boolean | 'nothing won'>> =>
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
    const { slice, wonAt } = selectWins(getState())?.[id] ?? {};
    const { outcome } = await dispatch(
      sendWithoutDuplicates({
        kind: 'quiz',
        storeId,
        contentKey: `${id} ${wonAt}`,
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
    if (outcome === 'rejected' && slice === undefined) return 'nothing won';
    return outcome === 'accepted';
  };
