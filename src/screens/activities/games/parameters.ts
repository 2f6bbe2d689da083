import type { LeaderBoardEntry } from '#/api/endpoints/activities';
import type { GameLeaderBoardType } from '#/constants';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import type { ServerGame } from '#/state/activity/types';

export type GameScreen = ScreenRoute<
  'ActivityGameLaunch' | 'ActivityGamesQuizPointRedemption' | 'ActivityGamesWheelOfFortune'
>;

/** Stands for the game on a screen that was opened without one. It can't be played. */
const noGame: ServerGame = { Id: '' };

export const readGame = ({ route }: GameScreen): ServerGame => route.params?.item ?? noGame;

/** One table of a game's leaderboard. */
export interface LeaderBoardSection {
  id: number;
  title: string;
  type: (typeof GameLeaderBoardType)[keyof typeof GameLeaderBoardType];
  list: readonly LeaderBoardEntry[];
}
