import { StyleSheet } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { GameWarningModal } from '#/components/popups/GameWarningModal';
import { useLanguage } from '#/hooks/language/use-language';
import { useTranslate } from '#/i18n/use-translate';
import { getLanguageWithFallback } from '#/utils/languages';
import { viewportWidth, widthPercent } from '#/utils/viewport';
import { GameBackgroundView } from './GameBackgroundView';
import { EnableQuizConfirmationModalPopup, WheelWinPopup } from './GamePopups';
import { GameWarning } from './GameWarning';
import { type GameScreen, readGame } from './parameters';
import { useActivityGameWheelOfFortune } from './use-activity-game-wheel-of-fortune';
import { WheelOfFortune } from './WheelOfFortune';

const spinMs = 3_000;

type Game = ReturnType<typeof useActivityGameWheelOfFortune>;

/**
 * Lets the user spin a wheel for points, and opens the quiz that they must pass to receive them.
 */
export function ActivityGamesWheelOfFortune(screen: GameScreen) {
  'use no memo';
  const item = readGame(screen);
  const { currentLanguageCode } = useLanguage();
  const { GamesViewTranslation: texts } = useTranslate();
  const game = useActivityGameWheelOfFortune(item);
  const title =
    getLanguageWithFallback(item.Title, currentLanguageCode) ??
    texts.activities_games_wheel_of_fortune;
  return (
    <>
      <GameBackgroundView
        title={title}
        headerText=""
        subTitle={game.canSpin ? texts.activities_games_lucky_spin_available : undefined}
        showFooter={false}
        showLoader={game.loading}
        onBackClick={game.onBackClick}
      >
        <WheelOfFortune
          ref={game.wheel}
          data={game.wheelData}
          width={viewportWidth() - 50}
          duration={spinMs}
          label={title}
        />
        <Button
          variant="inverse"
          title={
            game.isUnclaimed
              ? texts.activities_games_try_again_btn_label
              : texts.activities_games_spin_the_wheel
          }
          onPress={game.onPressSpinToWin}
          disabled={game.isBusy}
          style={[styles.spin, game.isBusy && styles.off]}
          testID="btn_spin_wheel"
        />
      </GameBackgroundView>
      <Popups game={game} />
    </>
  );
}

function Popups({ game }: { game: Game }) {
  const { GamesViewTranslation: texts } = useTranslate();
  return (
    <>
      <EnableQuizConfirmationModalPopup
        visible={game.isQuiz}
        points={game.winnerPoints}
        onConfirm={game.onConfirmQuizModal}
        onClose={game.onCloseModal}
      />
      <WheelWinPopup
        visible={game.isWin}
        points={game.winnerPoints}
        totalPoints={game.totalPoints}
        onConfirm={game.redirectToGames}
        onClose={game.onCloseWin}
      />
      <GameWarning
        details={game.errorDetails}
        onPrimary={game.handlePrimaryButtonClick}
        onTransparent={game.handleTransparentButtonClick}
      />
      <GameWarningModal
        isShowWarningModal={game.showQuotaOverModal}
        title={texts.activity_games_playingQuotaOver}
        subTitle={texts.activity_games_playTomorrow}
        primaryButtonLabel={texts.activity_games_ok_btn_label}
        handlePrimaryButtonClick={game.leaveWithoutTries}
      />
    </>
  );
}

const styles = StyleSheet.create({
  spin: { marginTop: widthPercent(8) },
  off: { opacity: 0.5 },
});
