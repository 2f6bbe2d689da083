import { useEffect, useEffectEvent, useState } from 'react';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectWelcomePercent } from '#/state/selectors';
import { onClosePTSEarnedModal } from '#/state/user/actions';
import { onlyCollects, onlyOrders } from '#/utils/stores';
import { isWelcomed } from './welcome-mark';

interface WelcomePopup {
  /** Id of the store that the pop-up welcomes. */
  storeId?: string;
  /** Text of the button, when the pop-up follows another one. */
  continueText?: string;
}

/**
 * Decides which welcome pop-up is shown: first the points for the sign-in, then the welcome
 * discount.
 */
export function useLoginPointsEnable() {
  const { dispatch } = useReduxApi();
  const { Translate } = useTranslate();
  const { Registration_SurveyPrompt } = useFeatureFlagHook();
  const { currentStore, storeLength } = useAppSelector((state) => state.store);
  const { loginPointsEarned = 0, loginPointsEarnedFlag = false } = useAppSelector(
    (state) => state.user,
  );
  const welcomeDiscount = useAppSelector(selectWelcomePercent) ?? 0;
  const [welcomePopup, setWelcomePopup] = useState<WelcomePopup>();

  const { storeId, permissions: storeType, surveyCompleted } = currentStore ?? {};
  const isBlockedBySurvey = Registration_SurveyPrompt && !surveyCompleted;
  const hasEarned = loginPointsEarned > 0 && loginPointsEarnedFlag;

  const loginPopUpVisible = !isBlockedBySurvey && hasEarned && !onlyOrders(storeType);
  const welcome = useEffectEvent(() => {
    if (
      !isBlockedBySurvey &&
      !loginPopUpVisible &&
      welcomeDiscount > 0 &&
      !onlyCollects(storeType) &&
      !isWelcomed(storeId)
    ) {
      setWelcomePopup((popup) => (popup?.storeId === storeId ? popup : { storeId }));
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again when one of them changes
  useEffect(
    () => welcome(),
    [isBlockedBySurvey, hasEarned, loginPointsEarned, welcomeDiscount, storeLength],
  );

  return {
    loginPopUpVisible,
    loginPointsConf: {
      visible: loginPointsEarnedFlag,
      /** Despite its name, a number of points. */
      percentage: loginPointsEarned,
      onClose: () => {
        setWelcomePopup({ storeId, continueText: Translate.Earn_Welcome_Point_Btn_Text });
        dispatch(onClosePTSEarnedModal());
      },
    },
    loginPointsEnable: hasEarned,
    welcomePopup: {
      visible: welcomePopup !== undefined && welcomePopup.storeId === storeId,
      continueText: welcomePopup?.continueText,
    },
    welcomeDiscount,
    /** Despite its name, true if the welcome discount has already been announced. */
    toShowWelcomeDiscount: isWelcomed(storeId),
  };
}
