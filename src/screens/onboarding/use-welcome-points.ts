import { useEffect, useEffectEvent } from 'react';
import { POINTS_TYPE } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTier } from '#/hooks/rewards/use-tier';
import { useAppSelector } from '#/state/hooks';
import { useReportWelcomed } from './use-onboarding';

/** The points that a new user starts with, and the function that opens the app. */
export function useWelcomPoints() {
  const { isNewDesignEnabled, isVelmiraEnabled } = useGBFeatureFlagHook();
  const { applyMultiplier, fetchTierData } = useTier();
  const { RedirectToView } = useNavigate();
  const markWelcomed = useReportWelcomed();
  const earned = useAppSelector((state) => state.user.welcomePointsEarned ?? 0);
  const points = useAppSelector((state) => state.user.userRewardPoints ?? 0);

  const loadTier = useEffectEvent(() => void fetchTierData());
  useEffect(() => loadTier(), []);

  const { submit: nextStep } = useSubmission(async () => {
    const report = markWelcomed();
    RedirectToView(views.MainTab);
    await report;
  });

  return {
    isNewDesignEnabled,
    nextStep,
    /** The whole balance, which the classic page shows in place of `welcomePointsEarned`. */
    points,
    welcomePointsEarned: isVelmiraEnabled ? applyMultiplier(POINTS_TYPE.WELCOME, earned) : earned,
  };
}
