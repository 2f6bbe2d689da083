import { use, useRef, useState } from 'react';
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
import { getGamesListData, getGameWOFSpinResultAction } from '#/state/activity/games';
import { showOverlayAction } from '#/state/overlay/actions';
import type { ServerGame } from '#/types/activities';
import { GAME_WARNING_TYPE } from '#/utils/codes';
import { toNumber } from '#/utils/decimals';
import { getLanguageWithFallback } from '#/utils/languages';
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

  const wheel = useRef<WheelHandle>(null);
  const [phase, setPhase] = useState<Phase>('resting');
  const [hasPlayed, setHasPlayed] = useState(false);
  const [triesLeft, setTriesLeft] = useState(game.AvailableDailyLimit ?? 0);
  const canSpin = triesLeft > 0;
  const quiz = useActivityGamesQuiz({ game, canSpin, screensToGames: 1 });
  const [winnerPoints, setWinnerPoints] = useState(0);
  /** True while the user has won points that the server hasn't credited yet. */
  const [isUnclaimed, setUnclaimed] = useState(false);
  const [isQuiz, setIsQuiz] = useState(false);
  /** True while the question whether to leave replaces the invitation to the quiz. */
  const [isQuizHidden, setQuizHidden] = useState(false);
  const [showQuotaOverModal, setShowQuotaOverModal] = useState(false);

  const slices = game.GameSettings?.SliceSettings ?? [];
  const questions = getLanguageWithFallback(game.GameSettings?.Quiz, currentLanguageCode) ?? [];
  const isQuizEnabled = Boolean(Activities_EnableQuiz) && questions.length > 0;

  /** Asks for the points. The server expects a passed quiz for that, even if there is none. */
  const claim = async () => setUnclaimed(!(await quiz.handleSubmitQuiz(true)));

  const onGetWinner = async (point: number) => {
    setWinnerPoints(applyMultiplier(game.ActivitySlug ?? '', point));
    if (point) {
      if (isQuizEnabled) setIsQuiz(true);
      else await claim();
    } else if (isNewDesignEnabled) quiz.setErrorMessages(GAME_WARNING_TYPE.NOT_WIN);
    else showToast({ type: ToastType.GAME_ZERO_FAIL });
  };

  /** Another phone may have used up the tries. */
  const reloadTries = async () => {
    const games = await dispatchApi(getGamesListData);
    const current = games.find(({ Id }) => Id === game.Id);
    if (current) setTriesLeft(current.AvailableDailyLimit ?? 0);
  };

  const spin = async () => {
    setPhase('requesting');
    setHasPlayed(true);
    const result = await dispatchApi(getGameWOFSpinResultAction, { id: game.Id });
    const index = Number(result?.sliceWon) - 1;
    const slice = slices[index];
    if (!slice) {
      dispatchApi(showOverlayAction);
      void reloadTries();
      return;
    }
    setTriesLeft(result?.AvailableDailyLimit ?? 0);
    setPhase('turning');
    if (await wheel.current?.spinTo(index)) await onGetWinner(toNumber(slice.Point));
  };

  const { submit: onPressSpinToWin, isBusy } = useSubmission(async () => {
    if (isUnclaimed) await claim();
    else if (canSpin) await spin().finally(() => setPhase('resting'));
    else if (isNewDesignEnabled) quiz.setErrorMessages(GAME_WARNING_TYPE.QUOTA_OVER);
    else setShowQuotaOverModal(true);
  });

  const goBack = () => {
    setContextData({ updateGameList: hasPlayed });
    quiz.leave();
  };

  /** Goes back. Ignored during a spin: a user who left then would lose its points. */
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
      text: getLanguageWithFallback(SliceText, currentLanguageCode) ?? '',
    })),
    onPressSpinToWin: () => void onPressSpinToWin(),
    isBusy,
    loading: phase === 'requesting' || quiz.loading,
    canSpin,
    isUnclaimed,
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
