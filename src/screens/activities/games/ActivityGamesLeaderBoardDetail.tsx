import { StyleSheet } from 'react-native';
import { LazyLoadScrollView } from '#/components/common/LazyLoadScrollView';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { leaderBoardLogo } from './ActivityGamesLeaderBoard';
import { GameBackgroundView } from './GameBackgroundView';
import { LeaderBoardCard, LeaderBoardRow } from './LeaderBoardCard';
import type { LeaderBoardSection } from './parameters';

interface LeaderBoardDetailScreen {
  route: { params?: { item?: LeaderBoardSection; logo?: string } };
}

/** One table of a game's leaderboard in full. */
export function ActivityGamesLeaderBoardDetail({ route }: LeaderBoardDetailScreen) {
  const { item: section, logo } = route.params ?? {};
  const { GamesViewTranslation: texts } = useTranslate();
  return (
    <GameBackgroundView
      hasOwnScroll
      logo={logo}
      logoStyle={leaderBoardLogo}
      title={texts.activities_games_latestWinners}
      showFooter={false}
    >
      <LazyLoadScrollView
        bounces={false}
        showsScrollToTopButton
        contentContainerStyle={styles.content}
      >
        {section && (
          <LeaderBoardCard section={section}>
            {section.list.map((entry, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place
              <LeaderBoardRow key={index} entry={entry} index={index} type={section.type} />
            ))}
          </LeaderBoardCard>
        )}
      </LazyLoadScrollView>
    </GameBackgroundView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: widthPercent(4), paddingBottom: widthPercent(15) },
});
