import { LeaderBoardCard, LeaderBoardRow } from './LeaderBoardCard';
import { LeaderBoardPage } from './LeaderBoardPage';
import type { LeaderBoardSection } from './parameters';

interface LeaderBoardDetailScreen {
  route: { params?: { item?: LeaderBoardSection; logo?: string } };
}

/** One table of a game's leaderboard in full. */
export function ActivityGamesLeaderBoardDetail({ route }: LeaderBoardDetailScreen) {
  const { item: section, logo } = route.params ?? {};
  return (
    <LeaderBoardPage logo={logo}>
      {section && (
        <LeaderBoardCard section={section}>
          {section.list.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place
            <LeaderBoardRow key={index} entry={entry} index={index} type={section.type} />
          ))}
        </LeaderBoardCard>
      )}
    </LeaderBoardPage>
  );
}
