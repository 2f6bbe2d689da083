import { use, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { CommonContext } from '#/hooks/app/common-context';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import type { TranslationResult } from '#/i18n/translation';
import { useTranslate } from '#/i18n/use-translate';
import { submitQuizRedemption } from '#/state/activity/games';
import { showOverlayAction } from '#/state/overlay/actions';
import type { ServerGame } from '#/types/activities';
import { GAME_WARNING_TYPE } from '#/utils/codes';
import { useNewBalance } from '../earned-points';

export type GameWarning = (typeof GAME_WARNING_TYPE)[keyof typeof GAME_WARNING_TYPE];

interface WarningTexts {
  title: string;
  subTitle?: string;
  primaryButtonLabel: string;
  /** Label of a second button, if the warning has one. */
  transparentButtonLabel?: string;
}

/** Nobody is told to spin again without a try left. */
const getWarningTexts = (
  texts: TranslationResult['GamesViewTranslation'],
  canSpin: boolean,
): Record<GameWarning, WarningTexts> => ({
  [GAME_WARNING_TYPE.QUIT]: {
    title: texts.activities_games_quit_game,
    primaryButtonLabel: texts.activities_games_continue_game,
    transparentButtonLabel: texts.activities_games_return_to_main,
  },
  [GAME_WARNING_TYPE.NOT_WIN]: {
    title: texts.activities_games_not_win_game,
    subTitle: texts.activities_games_try_again,
    primaryButtonLabel: canSpin
      ? texts.activities_games_spin_wheel_again
      : texts.activities_games_close_btn_label,
    transparentButtonLabel: texts.activities_games_return_to_main,
  },
  [GAME_WARNING_TYPE.WRONG_ANSWER]: {
    title: texts.activities_games_wrong_answer,
    subTitle: canSpin
      ? texts.activities_games_wrong_answer_subtitle
      : texts.activities_games_popUp_subTitle,
    primaryButtonLabel: texts.activities_games_return_to_main,
  },
  [GAME_WARNING_TYPE.QUOTA_OVER]: {
    title: texts.activities_games_popUp_title,
    subTitle: texts.activities_games_popUp_subTitle,
    primaryButtonLabel: texts.activities_games_return_to_main,
  },
});

interface QuizOptions {
  game: ServerGame;
  /** True if the user has tries left. */
  canSpin: boolean;
  /** Number of screens to go back to the list of games. */
  screensToGames: 1 | 2;
}

/** Shared by the wheel and its quiz: claims the points, and holds the result and the warnings. */
export function useActivityGamesQuiz({ game, canSpin, screensToGames }: QuizOptions) {
  'use no memo';
  const { dispatchApi } = useReduxApi();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { GamesViewTranslation } = useTranslate();
  const { Go2ScreenBack, GoBack } = useNavigate();
  const loadBalance = useNewBalance();
  const { setContextData } = use(CommonContext).useCommonData(views.games);
  const [isWin, setIsWin] = useState(false);
  const [totalPoints, setTotalPoints] = useState<number>();
  const [warningModalType, setWarningModalType] = useState<GameWarning>();

  const leave = screensToGames === 2 ? Go2ScreenBack : GoBack;
  /** Goes back to the list of games and has it loaded again, since a try was spent. */
  const redirectToGames = () => {
    setContextData({ updateGameList: true });
    leave();
  };

  const showWrongAnswer = () => {
    if (isNewDesignEnabled) {
      setContextData({ updateGameList: true });
      setWarningModalType(GAME_WARNING_TYPE.WRONG_ANSWER);
    } else {
      setContextData({ isLose: true });
      redirectToGames();
    }
  };

  const { submit, isBusy } = useSubmission(async (isCorrect: boolean): Promise<boolean> => {
    const isAccepted = await dispatchApi(submitQuizRedemption, { id: game.Id, isCorrect });
    if (!isCorrect) showWrongAnswer();
    else if (isAccepted) {
      setTotalPoints(await loadBalance());
      setIsWin(true);
    } else dispatchApi(showOverlayAction);
    return isAccepted === true;
  });

  const errorDetails =
    warningModalType && getWarningTexts(GamesViewTranslation, canSpin)[warningModalType];
  return {
    /**
     * Submits whether the quiz was passed, and shows the result. Resolves to false if the server
     * hasn't credited the points of a passed one.
     */
    handleSubmitQuiz: submit,
    loading: isBusy,
    /** The server has credited the points. */
    isWin,
    setIsWin,
    /** The new balance; undefined if it couldn't be loaded. */
    totalPoints,
    redirectToGames,
    /** Goes back to the list of games without reloading it. */
    leave,
    warningModalType,
    /** Shows this warning; undefined hides it. */
    setErrorMessages: setWarningModalType,
    errorDetails,
  };
}
