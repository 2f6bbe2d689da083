import type { ApiConfig } from '#/api/api-config';
import { readConfiguration } from '#/api/configuration-values';
import type { RewardEntry } from '#/api/endpoints/rewards';
import { compareWithLimit, getRewardFormattedData } from '#/domain/pricing/rewards';
import { isBagHeld, selectBagBalance } from '../checkout/reserved-rewards';
import { lookForBagOrder } from '../checkout/reward-checkout';
import { isCurrentStore } from '../current-store';
import { getTopUpPaymentConfig, selectTopUpTerms } from '../reward/top-up';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import {
  bagRenewed,
  emptyCart,
  updateCartProductQuantitySuccess,
  updateCartSuccess,
} from './actions';
import { type BagChange, type BagPayment, type BagRenewal, handleCart } from './bag';
import type { ZatcaConfig } from './types';

interface Labelled {
  /** The word for points, for what the lines of the bag show. */
  pointsLabel?: string;
}

function readPayment(state: RootState, config: ApiConfig, pointsLabel?: string): BagPayment {
  return {
    topUpPaymentConfig: getTopUpPaymentConfig(
      selectTopUpTerms(state),
      config.API_SITE_ID,
      pointsLabel,
    ),
    totalRewardPoints: selectBagBalance(state),
    pointsSummary: state.user.pointsSummary,
    isZatcaEnabled: readConfiguration(state.global.featureFlags).Config_Zatca_PointsSection,
  };
}

/** Changes the bag, unless it would hold more than the store may redeem. Screens say so before. */
export const updateCartAction =
  (
    { pointsLabel, ...change }: Labelled & Omit<BagChange, keyof BagPayment>,
    config: ApiConfig,
  ): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const changed = { ...change, ...readPayment(state, config, pointsLabel) };
    const { rewardsCount, totalCartPoints } = handleCart(state.rewardCart, changed);
    const isMore = rewardsCount > state.rewardCart.rewardsCount;
    const check = isMore && compareWithLimit(totalCartPoints.points, state.reward);
    if (!check || check.isAllowed) dispatch(updateCartSuccess(changed));
  };

/** Where a store has two balances: the bag is paid from the other one. */
export const updateCartProductQuantityAction =
  (
    { key: zatcaType, pointsLabel }: Labelled & { key: ZatcaConfig['zatcaType'] },
    config: ApiConfig,
  ): AppThunk =>
  (dispatch, getState) => {
    const payment = readPayment(getState(), config, pointsLabel);
    dispatch(updateCartProductQuantitySuccess({ ...payment, zatcaType }));
  };

/**
 * What has become of the rewards of the bag: nobody knows whether an order without a response has
 * arrived.
 */
export type BagCheck = 'renewed' | 'ordered' | 'unknown';

/**
 * Compares the bag with a catalogue that has just come. Rewards whose points are taken, or may be, stay
 * as they were ordered: the catalogue can lack them for that very reason.
 */
export const renewBagAction =
  (
    {
      rewards,
      ...reach
    }: Omit<BagRenewal, 'rewards' | keyof BagPayment> & { rewards: RewardEntry[] },
    config: ApiConfig,
  ): AppThunk<Promise<BagCheck>> =>
  async (dispatch, getState) => {
    if (isBagHeld(getState())) return 'ordered';
    const obstacle = await dispatch(lookForBagOrder(config));
    if (obstacle) return obstacle === 'unknown' ? 'unknown' : 'ordered';
    const state = getState();
    if (state.rewardCart.rewardsData.length === 0 || !isCurrentStore(state, config.STOREID)) {
      return 'renewed';
    }
    const payment = readPayment(state, config);
    const items = rewards.map((reward) =>
      getRewardFormattedData(reward, payment.totalRewardPoints, payment.topUpPaymentConfig),
    );
    dispatch(bagRenewed({ ...reach, ...payment, rewards: items }));
    return 'renewed';
  };

export const emptyCartAction = (): AppThunk => (dispatch) => {
  dispatch(emptyCart());
};
