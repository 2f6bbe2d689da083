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

/** Milliseconds until the bag has closed, before the next page opens. */
const closingTimeMs = 100;

/** Functions that lead from one reward to others, and to more points. */
export function useRewardNavigation() {
  const store = useAppStore();
  const { RedirectToView } = useNavigate();
  const toggleBag = () => {
    store.dispatch(toggleBottomSheetModal());
  };
  return {
    toggleBag,
    redirectToAllRewards: () => {
      toggleBag();
      invokeAsync(() => RedirectToView(views.AllRewards), closingTimeMs);
    },
    onBackToRewardsCatalogue: () =>
      RedirectToView(views.rewardsCatalogue, { resetToDefault: true }),
    navigateToTargets: () => RedirectToView(views.TargetView),
  };
}

/** Shared by the pages of a single reward: the bag, and the function that adds the reward to it. */
export function useRewardPage(reward: RewardItem) {
  const store = useAppStore();
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { pointFormat } = useCurrencyFormatter();
  const { handleAddToBasket } = useRewardCart();
  const bag = useCommonReward();
  const redemption = useReward();
  const navigation = useRewardNavigation();
  const { rewardCartType } = useAppSelector((state) => state.rewardCart);
  const visibleBottomSheet = useAppSelector((state) => state.reward.visibleBottomSheet);

  const isInBag = bag.cartRewards.some(({ id }) => id === reward.id);
  const isBonus = reward.rewardType.toLowerCase() === RewardsType.BonusProducts;
  const isBagOfBonuses = rewardCartType?.toLowerCase() === RewardsType.BonusProducts;
  const isOtherKind =
    rewardCartType !== undefined && rewardCartType !== reward.rewardType && !isBagOfBonuses;
  return {
    ...navigation,
    bag,
    redemption,
    Translate,
    currentLanguageCode,
    pointFormat,
    visibleBottomSheet,
    isInBag,
    /** A store can only have each bonus once. */
    isTakenBonus: isBonus && isInBag,
    /** The bag contains rewards of one type. A bonus can be combined with any type. */
    isOtherKind: isOtherKind && !isBonus,
    /**
     * Reads the Redux store: a second press would otherwise close the bag that the first one has
     * opened.
     */
    isBagOpen: () => store.getState().reward.visibleBottomSheet,
    /** Adds the reward, unless the value of the bag would exceed the store's limit. */
    addToBag: () => {
      if (!redemption.handleRedeemReward(bag.countWith(reward))) return;
      handleAddToBasket({ id: reward.id, item: reward, callBack: navigation.toggleBag });
    },
  };
}
