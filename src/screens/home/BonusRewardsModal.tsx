import { ConfirmationModalPopup } from '#/components/popups/ConfirmationModal';
import { AppImagesId } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useBonusRewardsModal } from './use-bonus-rewards-modal';

function BonusRewardsModal() {
  const { getAppImagesById } = useAppImage();
  const { Translate, ...bonus } = useBonusRewardsModal();
  return (
    <ConfirmationModalPopup
      visible={bonus.showBonusRewardsPopUp}
      imgSourceUrl={getAppImagesById(AppImagesId.RedeemRewardsImage)}
      headerText={bonus.headerText}
      richText={Translate.Rewards_Catalogue_bonus_modal_special_offer_desc}
      confirmationText={Translate.Rewards_Catalogue_bonus_redeem_reward_btn}
      buttonWithRightArrow
      onConfirm={bonus.navigateToRewardsCatalogue}
      onCloseModal={bonus.handleRedirectToHome}
      testID="bonus_rewards_modal"
    />
  );
}

/** Pop-up about a bonus reward, in countries where orders earn one. */
export function WrapperBonusRewardsModal() {
  const { enableBonusReward } = useLocalFeatureFlag();
  return enableBonusReward && <BonusRewardsModal />;
}
