import type { LeaderBoard } from '#/api/endpoints/activities';
import { GameLeaderBoardType } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useRequest } from '#/hooks/ui/use-request';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { getLeaderBoardData } from '#/state/activity/games';
import type { ServerGame } from '#/types/activities';
import type { LeaderBoardSection } from './parameters';

type Title = keyof TranslationResult['GamesViewTranslation'];

interface Table {
  field: keyof LeaderBoard;
  type: LeaderBoardSection['type'];
  title: Title;
  newTitle: Title;
}

const { Prizes, Ranking } = GameLeaderBoardType;

const tables: Table[] = [
  {
    field: 'WeeklyPrizes',
    type: Prizes,
    title: 'activities_games_weeklyLeague',
    newTitle: 'activities_games_weeklyLeague_label',
  },
  {
    field: 'MonthlyPrizes',
    type: Prizes,
    title: 'activities_games_monthlyLeague',
    newTitle: 'activities_games_monthlyLeague_label',
  },
  {
    field: 'WeeklyRanking',
    type: Ranking,
    title: 'activities_games_thisWeekLeaderBoard',
    newTitle: 'activities_games_this_week_label',
  },
  {
    field: 'MonthlyRanking',
    type: Ranking,
    title: 'activities_games_thisMonthLeaderBoard',
    newTitle: 'activities_games_this_month_label',
  },
  {
    field: 'WinnerOfPreviousWeek',
    type: Ranking,
    title: 'activities_games_lastWeekLeaderBoard',
    newTitle: 'activities_games_last_week_label',
  },
  {
    field: 'WinnerOfPreviousMonth',
    type: Ranking,
    title: 'activities_games_lastMonthLeaderBoard',
    newTitle: 'activities_games_last_month_label',
  },
];

/** The prizes and the best players of a game, as six tables. */
export function useActivityGamesLeaderBoard(gameId: ServerGame['Id']) {
  const { dispatchApi } = useReduxApi();
  const { isNewDesignEnabled, useRewardsBFF } = useGBFeatureFlagHook();
  const { GamesViewTranslation } = useTranslate();
  const {
    data: board,
    isLoading: loading,
    hasFailed,
    retry: reload,
  } = useRequest(() => dispatchApi(getLeaderBoardData, { gameId, useRewardsBFF }));

  const leaderBoardData: LeaderBoardSection[] = tables.map((table, index) => ({
    id: index + 1,
    type: table.type,
    title: GamesViewTranslation[isNewDesignEnabled ? table.newTitle : table.title],
    list: board?.[table.field] ?? [],
  }));
  return {
    loading,
    leaderBoardData: board ? leaderBoardData : [],
    hasFailed,
    reload,
  };
}
