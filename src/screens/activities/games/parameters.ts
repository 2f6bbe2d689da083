import type { LeaderBoardEntry } from '#/api/endpoints/activities';
import type { GameLeaderBoardType } from '#/constants';
import type { ScreenRoute } from '#/hooks/navigation/screen-params';
import type { ServerGame } from '#/types/activities';

export type GameScreen = ScreenRoute<
  'ActivityGameLaunch' | 'ActivityGamesQuizPointRedemption' | 'ActivityGamesWheelOfFortune'
>;

/** Placeholder on a screen that was opened without a game. It can't be played. */
const noGame: ServerGame = { Id: '' };

export const readGame = ({ route }: GameScreen): ServerGame => route.params?.item ?? noGame;

export interface LeaderBoardSection {
  id: number;
  title: string;
  type: (typeof GameLeaderBoardType)[keyof typeof GameLeaderBoardType];
  list: readonly LeaderBoardEntry[];
}
