import type { LeaderBoardEntry } from '#/api/endpoints/activities';
import type { GameLeaderBoardType } from '#/constants';
import type { ServerGame } from '#/state/activity/types';

export interface GameScreen<Parameters = object> {
  route: { params?: Parameters & { item?: ServerGame } };
}

/** Stands where a screen was opened without a game: it can't be played. */
const noGame: ServerGame = { Id: '' };

export const readGame = ({ route }: GameScreen): ServerGame => route.params?.item ?? noGame;

/** One table of a game's leaderboard. */
export interface LeaderBoardSection {
  id: number;
  title: string;
  type: (typeof GameLeaderBoardType)[keyof typeof GameLeaderBoardType];
  list: readonly LeaderBoardEntry[];
}
