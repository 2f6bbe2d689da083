import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { MessageModal, MessageModalIconKind } from '#/components/popups/MessageModal';
import type { RewardItem } from '#/domain/pricing/rewards';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { selectBagBalance } from '#/state/checkout/reserved-rewards';
import { useAppSelector } from '#/state/hooks';
import { StoreRewardBag } from '../StoreRewardBag';
import { NoReward, RewardPage } from './RewardPage';
import { useRewardPage } from './use-reward-page';

export function RewardProofView() {
  const { reward } = useScreenParams<'RewardProof'>();
  return reward ? <Proof reward={reward} /> : <NoReward />;
}

/** State of the page of a reward, in countries where a store can pay for missing points in cash. */
export function useRewardProof(reward: RewardItem) {
  const page = useRewardPage(reward);
  const { redemption } = page;
  const [isKindNoticeShown, showKindNotice] = useState(false);
  const total = useAppSelector(selectBagBalance);
  const isTopUpEnabled = redemption.topUpPaymentConfig.enabled === true;
  const isTooExpensive = (reward.points ?? 0) > Math.min(total, page.bag.remainingPoints);
  return {
    ...page,
    isTopUpEnabled,
    isKindNoticeShown,
    hideKindNotice: () => showKindNotice(false),
    handleAddToBag: () => {
      if (page.isBagOpen()) return;
      if (isTooExpensive && !isTopUpEnabled) redemption.handleShowEarnRewardsModal();
      else if (page.isTakenBonus) page.toggleBag();
      else if (page.isOtherKind) showKindNotice(true);
      else page.addToBag();
    },
  };
}

function Proof({ reward }: { reward: RewardItem }) {
  const proof = useRewardProof(reward);
  const { redemption, Translate } = proof;
  const isFocused = useIsFocused();
  const closeEarning = () => redemption.handleEarnRewardsModal(false);
  return (
    <RewardPage
      reward={reward}
      page={proof}
      isAddDisabled={!reward.inStock}
      onAdd={proof.handleAddToBag}
    >
      <StoreRewardBag
        visible={isFocused && proof.visibleBottomSheet}
        onClose={proof.toggleBag}
        onBrowse={proof.redirectToAllRewards}
      />
      <MessageModal
        visible={redemption.showEarnRewardsPopUp}
        iconKind={MessageModalIconKind.WARNING}
        title={Translate.RewardBag_Error_Points_Title}
        message={Translate.RewardBag_Error_Points_Descritpion}
        buttonTitle={Translate.RewardBag_Btn_Earn_Points}
        onButtonPress={redemption.handleRedirectToShowMore}
        onCloseModal={closeEarning}
      />
      <MessageModal
        visible={proof.isKindNoticeShown}
        iconKind={MessageModalIconKind.WARNING}
        title={Translate.RewardBag_Error_Header_Text}
        message={Translate.RewardBag_Error_Message_Text}
        onButtonPress={proof.hideKindNotice}
        onCloseModal={proof.hideKindNotice}
      />
    </RewardPage>
  );
}
