import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { isNewlyCompleted } from '#/state/activity/reducer';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { rewardsBonusDataReset } from '#/state/reward/reducer';
import { getOrdinalSuffix } from '#/utils/numbers';
import { showBonusRewardModal } from '#/utils/rewards';
import { getMessageFromTemplate } from '#/utils/texts';
import { useAreGreetingsClosed } from './use-are-greetings-closed';

/** Tells a store once that its orders have earned a bonus. Completed targets are shown first. */
export function useBonusRewardsModal() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const dispatch = useAppDispatch();
  const isGreeted = useAreGreetingsClosed();
  const bonus = useAppSelector((state) => state.reward.bonusRewards);
  const areTargetsAcknowledged = useAppSelector(
    ({ activity }) => activity.storeExecutionTarget.data?.some(isNewlyCompleted) === false,
  );
  const number = getOrdinalSuffix(
    bonus?.zorOrderCount,
    Translate.Rewards_Catalogue_bonus_order_count_suffix,
  );
  return {
    Translate,
    showBonusRewardsPopUp:
      isGreeted && areTargetsAcknowledged && bonus !== undefined && showBonusRewardModal(bonus),
    headerText: getMessageFromTemplate(
      Translate.Rewards_Catalogue_bonus_modal_congratulations_title,
      { number },
    ),
    handleRedirectToHome: () => {
      dispatch(rewardsBonusDataReset());
      RedirectToView(views.home);
    },
    navigateToRewardsCatalogue: () => {
      dispatch(rewardsBonusDataReset());
      // Closes the pop-up before the screen changes.
      setTimeout(() => RedirectToView(views.rewardsCatalogue));
    },
  };
}
