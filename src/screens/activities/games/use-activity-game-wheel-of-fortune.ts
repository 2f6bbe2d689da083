import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ToastType } from '#/constants';
import { useFeatureFlagHook, useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { CommonContext } from '#/hooks/app/common-context';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useBackKey } from '#/hooks/navigation/use-back-key';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTier } from '#/hooks/rewards/use-tier';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import { getGameWOFSpinResultAction } from '#/state/activity/games';
import { selectWins } from '#/state/activity/wins';
import { useAppSelector } from '#/state/hooks';
import { showOverlayAction } from '#/state/overlay/actions';
import type { ServerGame } from '#/types/activities';
import { GAME_WARNING_TYPE } from '#/utils/codes';
import { useActivityGamesQuiz } from './use-activity-games-quiz';
import type { WheelHandle } from './WheelOfFortune';

type Phase = 'resting' | 'requesting' | 'turning';

/** A wheel game. The server decides where the wheel stops, and counts the tries. */
export function useActivityGameWheelOfFortune(game: ServerGame) {
  'use no memo';
  const { dispatchApi } = useReduxApi();
  const { Activities_EnableQuiz } = useFeatureFlagHook();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { applyMultiplier } = useTier();
  const { showToast } = useToast();
  const { setContextData } = use(CommonContext).useCommonData(views.games);
  const { GamesViewTranslation: texts } = useTranslate();

  const wheel = useRef<WheelHandle>(null);
  const [phase, setPhase] = useState<Phase>('resting');
  const [hasPlayed, setHasPlayed] = useState(false);
  const [triesLeft, setTriesLeft] = useState(game.AvailableDailyLimit ?? 0);
  const canSpin = triesLeft > 0;
  const quiz = useActivityGamesQuiz({ game, canSpin, screensToGames: 1 });
  const [winnerPoints, setWinnerPoints] = useState<number>();
  const [isQuiz, setIsQuiz] = useState(false);
  /** True while the question whether to leave replaces the invitation to the quiz. */
  const [isQuizHidden, setQuizHidden] = useState(false);
  const [showQuotaOverModal, setShowQuotaOverModal] = useState(false);

  const slices = game.GameSettings?.SliceSettings ?? [];
  const questions = game.GameSettings?.Quiz?.[currentLanguageCode] ?? [];
  const lastWin = useAppSelector(selectWins)?.[game.Id];
  const hasOpenSpin = lastWin?.triesLeft !== undefined;
  const mayHaveWon = (slice?: number) => slice === undefined || Boolean(slices[slice]?.Point);
  /** A win of this or an earlier visit whose points the user hasn't claimed yet. */
  const win = lastWin && !hasOpenSpin && mayHaveWon(lastWin.slice) ? lastWin : undefined;
  const isQuizEnabled = Boolean(Activities_EnableQuiz) && questions.length > 0;

  const showNoWin = (isLastTry: boolean) => {
    if (isNewDesignEnabled) {
      quiz.setErrorMessages(GAME_WARNING_TYPE.NOT_WIN);
      return;
    }
    const customProps = isLastTry ? { message: texts.activities_games_popUp_subTitle } : {};
    showToast({ type: ToastType.GAME_ZERO_FAIL, customProps });
  };

  /** Without a slice, nobody has seen where the wheel has stopped. */
  const offerPoints = async (slice?: number) => {
    setWinnerPoints(
      slice === undefined
        ? undefined
        : applyMultiplier(game.ActivitySlug ?? '', slices[slice]?.Point),
    );
    if (isQuizEnabled) setIsQuiz(true);
    // The server expects a passed quiz before it credits the points, even if there is none.
    else await quiz.handleSubmitQuiz(true);
  };

  const spin = async () => {
    setPhase('requesting');
    setHasPlayed(true);
    const result = await dispatchApi(getGameWOFSpinResultAction, { game, triesLeft });
    if (!result) {
      dispatchApi(showOverlayAction);
      return;
    }
    const { slice, triesLeft: left } = result;
    setTriesLeft(left);
    if (slice !== undefined) {
      setPhase('turning');
      if (!(await wheel.current?.spinTo(slice))) return;
    }
    if (mayHaveWon(slice)) await offerPoints(slice);
    else showNoWin(left === 0);
  };

  const { submit: onPressSpinToWin, isBusy } = useSubmission(async () => {
    if (win) await offerPoints(win.slice);
    else if (canSpin || hasOpenSpin) await spin().finally(() => setPhase('resting'));
    else if (isNewDesignEnabled) quiz.setErrorMessages(GAME_WARNING_TYPE.QUOTA_OVER);
    else setShowQuotaOverModal(true);
  });

  const offerEarlierWin = useEffectEvent(() => {
    if (win) void onPressSpinToWin();
  });
  useEffect(() => offerEarlierWin(), []);

  const getButtonTitle = () => {
    if (!win || isBusy) return texts.activities_games_spin_the_wheel;
    return isQuizEnabled
      ? texts.activities_games_quiz_answer_question
      : texts.activities_games_try_again_btn_label;
  };

  const goBack = () => {
    setContextData({ updateGameList: hasPlayed });
    quiz.leave();
  };

  /** Goes back. Ignored during a spin: a user who left then wouldn't see its result. */
  const onBackClick = (): boolean => {
    if (isBusy) return true;
    if (!isNewDesignEnabled) {
      goBack();
      return true;
    }
    setQuizHidden(isQuiz);
    setIsQuiz(false);
    quiz.setIsWin(false);
    quiz.setErrorMessages(GAME_WARNING_TYPE.QUIT);
    return true;
  };
  useBackKey(onBackClick);

  return {
    ...quiz,
    wheel,
    wheelData: slices.map(({ Point, SliceColor, SliceText }) => ({
      point: Point ?? 0,
      color: SliceColor,
      text: SliceText?.[currentLanguageCode] ?? '',
    })),
    onPressSpinToWin: () => void onPressSpinToWin(),
    isBusy,
    loading: phase === 'requesting' || quiz.loading,
    canSpin,
    buttonTitle: getButtonTitle(),
    onBackClick,
    isQuiz,
    onConfirmQuizModal() {
      RedirectToView(views.activityGamesQuizPointRedemption, {
        item: { ...game, AvailableDailyLimit: triesLeft },
        pointsWon: winnerPoints,
      });
      setIsQuiz(false);
    },
    /** Called by the close button of the invitation. */
    onCloseModal() {
      if (isNewDesignEnabled) {
        onBackClick();
        return;
      }
      setIsQuiz(false);
      quiz.redirectToGames();
    },
    /**
     * Called by the close button of the pop-up about won points. In the new design the user may
     * continue to play.
     */
    onCloseWin: () => (isNewDesignEnabled ? onBackClick() : quiz.redirectToGames()),
    winnerPoints,
    showQuotaOverModal,
    leaveWithoutTries() {
      setShowQuotaOverModal(false);
      goBack();
    },
    handlePrimaryButtonClick() {
      const { warningModalType } = quiz;
      quiz.setErrorMessages(undefined);
      if (warningModalType === GAME_WARNING_TYPE.QUOTA_OVER) goBack();
      if (warningModalType === GAME_WARNING_TYPE.QUIT) setIsQuiz(isQuizHidden);
    },
    handleTransparentButtonClick() {
      quiz.setErrorMessages(undefined);
      goBack();
    },
  };
}
