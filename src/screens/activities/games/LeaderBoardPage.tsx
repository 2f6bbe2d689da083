import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LazyLoadScrollView } from '#/components/lists/LazyLoadScrollView';
import { useTranslate } from '#/i18n/use-translate';
import { heightPercent, widthPercent } from '#/utils/viewport';
import { GameBackgroundView } from './GameBackgroundView';

interface LeaderBoardPageProps {
  /** Address of the game's logo. */
  logo?: string;
  loading?: boolean;
  children: ReactNode;
}

export function LeaderBoardPage({ logo, loading, children }: LeaderBoardPageProps) {
  const { GamesViewTranslation } = useTranslate();
  return (
    <GameBackgroundView
      hasOwnScroll
      logo={logo}
      logoStyle={styles.logo}
      title={GamesViewTranslation.activities_games_latestWinners}
      showFooter={false}
      showLoader={loading}
    >
      <LazyLoadScrollView
        bounces={false}
        showsScrollToTopButton
        contentContainerStyle={styles.tables}
      >
        {children}
      </LazyLoadScrollView>
    </GameBackgroundView>
  );
}

const styles = StyleSheet.create({
  logo: { width: '75%', height: heightPercent(13), marginTop: 0 },
  tables: {
    gap: widthPercent(4),
    paddingTop: widthPercent(4),
    paddingBottom: widthPercent(15),
  },
});
