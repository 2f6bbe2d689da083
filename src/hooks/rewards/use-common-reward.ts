import { NUMBER, RewardsType } from '#/constants';
import { RewardBagCorvane } from '#/constants/text-keys';
import type { RewardItem } from '#/domain/pricing/rewards';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { selectBagBalance } from '#/state/checkout/reserved-rewards';
import { useAppSelector } from '#/state/hooks';
import { toggleBottomSheetModal } from '#/state/reward/reducer';
import { calculateBag, handleCart } from '#/state/reward-cart/bag';
import type { RewardCartState } from '#/state/reward-cart/types';
import type { RewardLineRecord } from '#/types/rewards';
import { invokeAsync } from '#/utils/deferred';
import { checkRedemption, type RedemptionCheck } from './redemption-limit';
import { useTopUpPaymentConfig } from './use-top-up-payment-config';

/** Milliseconds until the bag has closed: the order comes after that. */
const closeAnimationMs = 500;

const isOfKind = ({ rewardType }: { rewardType?: string }, kind: string) =>
  rewardType?.toLowerCase() === kind;

/** The reason why no further unit of a reward can be added. The bag shows a text for it. */
type BagObstacle = 'limit' | 'once' | 'points';

export interface BagReward extends RewardLineRecord {
  /** Points of the whole bag. */
  totalPoints: number;
  obstacle?: BagObstacle;
}

export interface BagNotice {
  header: string;
  description: string;
  /** Maximum number of lines of the description. */
  lines: number;
}

/** Returns the points of the bag at current prices, and whether the store can redeem that many. */
function useBagFigures() {
  const { RewardsViewTranslation } = useTranslate();
  const { Config_Zatca_PointsSection: isZatcaEnabled } = useFeatureFlagHook();
  const topUpPaymentConfig = useTopUpPaymentConfig();
  const saved = useAppSelector((state) => state.rewardCart);
  const pointsSummary = useAppSelector((state) => state.user.pointsSummary);
  const limit = useAppSelector((state) => state.reward);
  const isPriced = useAppSelector((state) => state.reward.isPriced);
  const balance = useAppSelector(selectBagBalance);

  const payment = {
    topUpPaymentConfig,
    totalRewardPoints: balance,
    pointsSummary,
    isZatcaEnabled,
  };
  const bag = calculateBag(saved, payment);
  return {
    bag,
    isPriced,
    /** False if the store has no points, or if it has two balances and neither is sufficient. */
    isPayable:
      (balance > 0 || bag.totalCartPoints.points === 0) &&
      (!isZatcaEnabled || bag.zatcaConfig.zatcaType !== null),
    topUpPaymentConfig,
    checkPoints: (points: number) => checkRedemption(points, limit, RewardsViewTranslation),
    /** The points that the bag would take with one more of a reward. */
    countWith(item: RewardItem | RewardLineRecord): number {
      const change = { id: item.id, item, quantity: 1, isAdd: true };
      return handleCart(saved, { ...payment, ...change }).totalCartPoints.points;
    },
  };
}

function useBagNotice(
  { cartRewardsData, showPointsValidation }: RewardCartState,
  check: RedemptionCheck | undefined,
  isCovered: boolean,
): BagNotice | undefined {
  const { Translate, translateTo } = useTranslate();
  const vouchers = cartRewardsData
    .filter((reward) => isOfKind(reward, RewardsType.TrevaloVoucher))
    .reduce((count, { quantity }) => count + quantity, 0);
  if (cartRewardsData.length === 0) return undefined;
  if (!isCovered) {
    const header = translateTo(RewardBagCorvane.reward_bag_not_covered_header);
    const description = translateTo(RewardBagCorvane.reward_bag_not_covered_description);
    return { header, description, lines: 3 };
  }
  if (check && !check.isAllowed) {
    const header = translateTo(RewardBagCorvane.reward_bag_limit_header);
    return { header, description: check.description, lines: 5 };
  }
  if (showPointsValidation) {
    const { Reward_Bag_Error_Desc: description, Reward_Bag_Error_Header: header } = Translate;
    return { header, description, lines: 2 };
  }
  if (vouchers <= NUMBER.TEN) return undefined;
  return {
    header: Translate.Reward_Bag_Credit_Trevalo_Voucher_Limit_Header,
    description: Translate.Reward_Bag_Credit_Trevalo_Voucher_Limit_Description,
    lines: 4,
  };
}

/**
 * Returns the state of the reward bag, the same on every screen that opens it: its points, the
 * remaining ones, and whether it can be ordered.
 */
export function useCommonReward() {
  const { dispatch } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const { bag, checkPoints, countWith, isPayable, isPriced, topUpPaymentConfig } = useBagFigures();
  const isTopUpEnabled = topUpPaymentConfig.enabled === true;
  const { remainingPoints = 0 } = bag;
  const isCovered = isTopUpEnabled || (isPayable && remainingPoints >= 0);

  const findObstacle = (reward: RewardLineRecord): BagObstacle | undefined => {
    // A store has each bonus once.
    if (isOfKind(reward, RewardsType.BonusProducts)) return 'once';
    if (!isTopUpEnabled && reward.points > remainingPoints) return 'points';
    return checkPoints(countWith(reward))?.isAllowed === false ? 'limit' : undefined;
  };
  const cartRewards = bag.cartRewardsData.map(
    (reward): BagReward => ({ ...reward, obstacle: findObstacle(reward) }),
  );
  const check = checkPoints(bag.totalCartPoints.points);
  const isWithinLimit = check?.isAllowed !== false;
  const limited = cartRewards.find(({ obstacle }) => obstacle === 'limit');
  const nextCheck = limited && checkPoints(countWith(limited));
  const notice = useBagNotice(bag, isWithinLimit ? nextCheck : check, isCovered);

  const { submit: handleCheckout } = useSubmission(async () => {
    dispatch(toggleBottomSheetModal());
    await new Promise<void>((resolve) => invokeAsync(resolve, closeAnimationMs));
    RedirectToView(views.placeRewardOrder);
  });

  return {
    cartRewards,
    totalCheckoutPoints: bag.totalCartPoints,
    remainingPoints,
    showPointsValidation: bag.showPointsValidation,
    notice,
    /** The reason why the server would reject the bag; undefined if it can be ordered. */
    blockage: isCovered && isWithinLimit ? undefined : notice,
    /** True if the prices in the bag are up to date. */
    isPriced,
    topUpPaymentConfig,
    countWith,
    handleCheckout,
  };
}
