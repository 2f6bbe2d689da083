import type { LeaderBoard, LeaderBoardEntry } from '../../src/api/endpoints/activities';
import type { StoreRecord } from '../../src/types/stores';
import { httpError, parseBody, requireStore } from '../authorisation';
import { getToday } from '../catalogue/deliveries';
import { drawGamePage } from '../content/game-page';
import { createGame, freeKickId, games, wheelId, wheelPoints } from '../content/games';
import type { BackendContext, RouteModule } from '../context';
import { changePoints, multiplyPoints } from '../points';
import { routeState } from '../state';

interface Win {
  points: number;
  isPaid: boolean;
}

/** The state of each store, by its id. */
const getPlays = routeState(() => ({
  /** How often it has played a game on a day. */
  counts: new Map<string, number>(),
  spins: new Map<string, number>(),
  /** The result of each store's last spin. */
  wins: new Map<string, Win>(),
  bestScores: new Map<string, number>(),
}));

/** The segments at which the wheel stops in turn, counted from 1. */
const stops = [5, 3, 2, 8, 4, 7, 1, 6];

/** The score of five perfect shots. */
const maxScore = 100;

const getDailyKey = (context: BackendContext, store: StoreRecord, gameId: number) =>
  `${store.storeId}/${gameId}/${getToday(context).format('YYYY-MM-DD')}`;

function countTries(context: BackendContext, store: StoreRecord, gameId: number): number {
  const tries = games.find(({ id }) => id === gameId)?.tries ?? 0;
  return tries - (getPlays(context).counts.get(getDailyKey(context, store, gameId)) ?? 0);
}

/** Uses up a try and returns the remaining ones. Throws a 422 if there are none. */
function play(context: BackendContext, store: StoreRecord, gameId: number): number {
  const left = countTries(context, store, gameId) - 1;
  if (left < 0) throw httpError(422, 'NO_TRIES_LEFT', 'The store has no tries left today');
  const { counts } = getPlays(context);
  const dailyKey = getDailyKey(context, store, gameId);
  counts.set(dailyKey, (counts.get(dailyKey) ?? 0) + 1);
  return left;
}

const others: LeaderBoardEntry[] = [
  { storeName: 'Tui Street Dairy', value: 90 },
  { storeName: 'Parnell Corner Store', nickName: 'The Corner', value: 80 },
  { storeName: 'Kererū Superette', value: 70 },
  { storeName: 'Lakeside Minimart', value: 70 },
  { storeName: 'Harakeke Foods', value: 50 },
  { storeName: 'Station Road Convenience & Coffee', value: 40 },
  { storeName: 'Pōhutukawa Café', value: 20 },
];

function createLeaderBoard(context: BackendContext, store: StoreRecord): LeaderBoard {
  const best = getPlays(context).bestScores.get(store.storeId);
  const own = best ? [{ storeName: store.name, value: best }] : [];
  const ranking = [...others, ...own].sort((a, b) => Number(b.value) - Number(a.value));
  return {
    WeeklyPrizes: [500, 250, 100].map((points) => ({ points })),
    MonthlyPrizes: [2_000, 1_000, 500, 250, 100, 50].map((points) => ({ points })),
    WeeklyRanking: ranking,
    MonthlyRanking: ranking,
    WinnerOfPreviousWeek: others.slice(1, 4),
    WinnerOfPreviousMonth: [],
  };
}

/** Games: the wheel of fortune with its quiz, and those on their own page. */
export const gameRoutes: RouteModule = (app, context) => {
  app.get('/api/:version/game', (c) => {
    const store = requireStore(c, context);
    const data = games.map((game) =>
      createGame(context, game, countTries(context, store, game.id)),
    );
    return c.json({ data });
  });

  app.get('/api/:version/games/spin/:game', (c) => {
    const store = requireStore(c, context);
    if (Number(c.req.param('game')) !== wheelId) throw httpError(404, 'NOT_FOUND', 'No such wheel');
    const AvailableDailyLimit = play(context, store, wheelId);
    const { spins, wins } = getPlays(context);
    const count = spins.get(store.storeId) ?? 0;
    spins.set(store.storeId, count + 1);
    const sliceWon = stops[count % stops.length] ?? 1;
    wins.set(store.storeId, { points: wheelPoints[sliceWon - 1] ?? 0, isPaid: false });
    return c.json({ success: true, data: { sliceWon, AvailableDailyLimit } });
  });

  // Pays the last win, only once. If the request is repeated because its response was lost, the
  // response is the same.
  app.post('/api/:version/games/quiz/:game', async (c) => {
    const store = requireStore(c, context);
    const { isCorrect } = await parseBody(c);
    const { wins } = getPlays(context);
    const win = wins.get(store.storeId);
    if (!win?.points) throw httpError(422, 'NOTHING_WON', 'There is no win to redeem');
    if (isCorrect !== true) {
      wins.delete(store.storeId);
      return c.json({ success: true, pointsAwarded: 0 });
    }
    const { points } = win;
    const [wheel] = games;
    if (!win.isPaid && wheel) {
      const { slug, title } = wheel;
      const earned = multiplyPoints(context, slug, points);
      changePoints(context, store, { points: earned, slug, title, kind: 'engagement' });
    }
    win.isPaid = true;
    // The app multiplies `pointsAwarded` itself.
    return c.json({ success: true, pointsAwarded: points });
  });

  app.post('/api/:version/games/score/:game/:store', async (c) => {
    const store = requireStore(c, context, c.req.param('store'));
    const { score } = await parseBody(c);
    const isScore = Number.isInteger(score) && Number(score) >= 0 && Number(score) <= maxScore;
    if (!isScore || Number(c.req.param('game')) !== freeKickId) {
      throw httpError(400, 'BAD_REQUEST', 'This is no score of the game');
    }
    const AvailableDailyLimit = play(context, store, freeKickId);
    const { bestScores } = getPlays(context);
    bestScores.set(store.storeId, Math.max(Number(score), bestScores.get(store.storeId) ?? 0));
    return c.json({ AvailableDailyLimit });
  });

  app.on(
    'GET',
    ['/api/:version/games/leaderboard/:game', '/bff/:version/rewards/games/:game'],
    (c) => c.json(createLeaderBoard(context, requireStore(c, context))),
  );

  app.get('/games/:slug', (c) => c.html(drawGamePage(context.country)));
};
