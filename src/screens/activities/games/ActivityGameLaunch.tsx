import { StyleSheet } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { heightPercent } from '#/utils/viewport';
import { GameBackgroundView } from './GameBackgroundView';
import { ActivityGameOverlayModal, HowToPlaySheet, LatestWinnersSheet } from './GameSheets';
import { GamesWebView } from './GamesWebView';
import { type GameScreen, readGame } from './parameters';
import { useActivityGameLaunch } from './use-activity-game-launch';
import { useActivityGamesLeaderBoard } from './use-activity-games-leader-board';
import { WhiteWavyBorder } from './WhiteWavyBorder';

/** Start screen of a game that runs in a web view. */
export function ActivityGameLaunch(screen: GameScreen) {
  const item = readGame(screen);
  const game = useActivityGameLaunch(item);
  const board = useActivityGamesLeaderBoard(item.Id);
  const { content, logo, subTitle, title, url } = game.params;
  if (game.isPlaying) {
    return (
      <GamesWebView
        url={url}
        title={title}
        onBackClick={game.handleOnBackClick}
        onGameScore={game.handleOnGameScore}
      />
    );
  }
  return (
    <>
      <GameBackgroundView
        logo={logo}
        logoStyle={game.howToPlayStep && styles.smallLogo}
        title={title}
        subTitle={subTitle}
        score={game.score}
        showLoader={game.submittingScore}
        onBackClick={game.handleOnBackClick}
        onPressPlayNow={game.handleOnPressPlayNow}
        onPressLatestWinners={game.handleOnPressLatestWinners}
        onPressHowToPlay={game.handleOnPressHowToPlay}
        handleHelpPress={game.handleHelpPress}
      >
        {game.howToPlayStep && (
          <>
            <WhiteWavyBorder />
            <Text style={styles.rules}>{content}</Text>
          </>
        )}
      </GameBackgroundView>
      {game.sheet === 'rules' && (
        <HowToPlaySheet
          title={title}
          subTitle={subTitle}
          content={content}
          onClose={game.closeSheet}
        />
      )}
      {game.sheet === 'winners' && <LatestWinnersSheet board={board} onClose={game.closeSheet} />}
      {game.sheet === 'quota' && <ActivityGameOverlayModal onLeave={game.leave} />}
    </>
  );
}

const styles = StyleSheet.create({
  smallLogo: { height: heightPercent(13), marginTop: 0 },
  rules: { textAlign: 'center', ...typography('SourceSansProRegular', [4.5, 6.8], color._WHITE) },
});
