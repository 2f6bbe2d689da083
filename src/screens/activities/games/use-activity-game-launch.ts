import { use, useState } from 'react';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { CommonContext } from '#/hooks/app/common-context';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useBackKey } from '#/hooks/navigation/use-back-key';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { submitGameScore } from '#/state/activity/games';
import type { ServerGame } from '#/types/activities';
import { createDebouncer } from '#/utils/deferred';
import { getLanguageWithFallback } from '#/utils/languages';

/** Milliseconds to wait for a newer score: at the end of a game pages may save several. */
const scoreDebounceMs = 500;

type Sheet = 'rules' | 'winners' | 'quota';

export function useActivityGameLaunch(game: ServerGame) {
  'use no memo';
  const { dispatchApi } = useReduxApi();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const { GoBack, RedirectToView } = useNavigate();
  const { setContextData } = use(CommonContext).useCommonData(views.games);
  const [isPlaying, setPlaying] = useState(false);
  const [howToPlayStep, setHowToPlayStep] = useState(false);
  const [sheet, setSheet] = useState<Sheet>();
  const [score, setScore] = useState<number>();
  const [playsLeft, setPlaysLeft] = useState(game.AvailableDailyLimit);
  const [submittingScore, setSubmitting] = useState(false);
  const [debouncer] = useState(createDebouncer);

  const refreshGames = () => setContextData({ updateGameList: true });

  const handleSubmitScore = async (newScore: unknown) => {
    setHowToPlayStep(false);
    const result = await dispatchApi(submitGameScore, { id: game.Id, score: newScore });
    setSubmitting(false);
    // A game without a response may have counted, too.
    refreshGames();
    if (!result) return;
    setScore(Number(newScore) || 0);
    setPlaysLeft(result.AvailableDailyLimit);
  };

  const handleOnBackClick = (): boolean => {
    if (isPlaying) setPlaying(false);
    else if (howToPlayStep) setHowToPlayStep(false);
    else GoBack();
    return true;
  };
  useBackKey(handleOnBackClick);

  const params = {
    id: game.Id,
    title: getLanguageWithFallback(game.Title, currentLanguageCode),
    subTitle: getLanguageWithFallback(game.LogoDescription, currentLanguageCode),
    logo: game.LogoImage,
    content: getLanguageWithFallback(game.HowToPlayRule, currentLanguageCode),
    url: game.Url ?? '',
  };

  return {
    params,
    score,
    /** True while the page itself shows the rules. */
    howToPlayStep,
    isPlaying,
    submittingScore,
    sheet,
    closeSheet: () => setSheet(undefined),
    handleOnBackClick,
    handleOnPressPlayNow() {
      if ((playsLeft ?? 0) > 0) setPlaying(true);
      else if (isNewDesignEnabled) setSheet('quota');
      else {
        refreshGames();
        GoBack();
      }
    },
    handleOnPressLatestWinners() {
      if (isNewDesignEnabled) setSheet('winners');
      else RedirectToView(views.activityGamesLeaderBoard, { item: params });
    },
    handleOnPressHowToPlay: () => setHowToPlayStep(true),
    handleHelpPress: () => setSheet('rules'),
    /** Sends the score even if the user leaves at once. */
    handleOnGameScore(newScore: unknown) {
      setPlaying(false);
      // Blocks the next game until the number of tries left is known.
      setSubmitting(true);
      debouncer.start(() => void handleSubmitScore(newScore), scoreDebounceMs);
    },
    leave: GoBack,
  };
}
