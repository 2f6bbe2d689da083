import { RewardsType } from '#/constants';
import type { RewardItem } from '#/domain/pricing/rewards';
import { useCurrencyFormatter } from '#/hooks/app/use-currency-formatter';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useCommonReward } from '#/hooks/rewards/use-common-reward';
import { useReward } from '#/hooks/rewards/use-reward';
import { useRewardCart } from '#/hooks/rewards/use-reward-cart';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { toggleBottomSheetModal } from '#/state/reward/reducer';
import { invokeAsync } from '#/utils/deferred';

/** The bag closes before the next page comes. */
const closingTime = 100;

/** The ways from one reward to others and to more points. */
export function useRewardWays() {
  const store = useAppStore();
  const { RedirectToView } = useNavigate();
  const toggleBag = () => {
    store.dispatch(toggleBottomSheetModal());
  };
  return {
    toggleBag,
    redirectToAllRewards: () => {
      toggleBag();
      invokeAsync(() => RedirectToView(views.AllRewards), closingTime);
    },
    onBackToRewardsCatalogue: () =>
      RedirectToView(views.rewardsCatalogue, { resetToDefault: true }),
    navigateToTargets: () => RedirectToView(views.TargetView),
  };
}

/** What the pages of one reward have in common: the bag beside it, and the way into it. */
export function useRewardPage(reward: RewardItem) {
  const store = useAppStore();
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const { handleAddToBasket } = useRewardCart();
  const bag = useCommonReward();
  const earning = useReward();
  const ways = useRewardWays();
  const { rewardCartType } = useAppSelector((state) => state.rewardCart);
  const visibleBottomSheet = useAppSelector((state) => state.reward.visibleBottomSheet);

  const isInBag = bag.cartRewards.some(({ id }) => id === reward.id);
  const isBonus = reward.rewardType.toLowerCase() === RewardsType.BonusProducts;
  const isBagOfBonuses = rewardCartType?.toLowerCase() === RewardsType.BonusProducts;
  const isOtherKind =
    rewardCartType !== undefined && rewardCartType !== reward.rewardType && !isBagOfBonuses;
  return {
    ...ways,
    bag,
    earning,
    Translate,
    currentLanguageCode,
    pointFormat,
    visibleBottomSheet,
    isInBag,
    /** A store has each bonus once. */
    isTakenBonus: isBonus && isInBag,
    /** The bag holds one kind of reward, and a bonus with any. */
    isOtherKind: isOtherKind && !isBonus,
    /** A second press would close the bag that the first one has opened. */
    isBagOpen: () => store.getState().reward.visibleBottomSheet,
    /** Adds the reward, unless the bag would then be worth more than the store may have. */
    addToBag: () => {
      if (!earning.handleRedeemReward(bag.countWith(reward))) return;
      handleAddToBasket({ id: reward.id, item: reward, callBack: ways.toggleBag });
    },
  };
}
