import { QuestionModal } from '#/components/popups/QuestionModal';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import type { useReward } from '#/hooks/rewards/use-reward';
import { useRewardNavigation } from './use-reward-page';

type RedemptionBlockProps = Pick<
  ReturnType<typeof useReward>,
  'blockFactor' | 'closeBlockFactorContainer' | 'description' | 'showOverlayModal'
>;

/** Says how much the store has to order before it can have the reward. */
export function RedemptionBlock({
  blockFactor: { ctaTranslation, removeOrderCTA },
  closeBlockFactorContainer: close,
  description,
  showOverlayModal,
}: RedemptionBlockProps) {
  const { RedirectToView } = useNavigate();
  const { onBackToRewardsCatalogue } = useRewardNavigation();
  const after = (go: () => void) => () => {
    close();
    go();
  };
  const toRewards = after(onBackToRewardsCatalogue);
  const toOrder = after(() => RedirectToView(views.order));
  return (
    <QuestionModal
      visible={showOverlayModal}
      onCloseModal={close}
      title={description}
      answers={[
        { title: ctaTranslation.orderBtnTitle, onPress: removeOrderCTA ? toRewards : toOrder },
        { title: ctaTranslation.rewardsBtnTitle, onPress: removeOrderCTA ? close : toRewards },
      ]}
    />
  );
}
