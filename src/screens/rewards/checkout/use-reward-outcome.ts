import { useState } from 'react';
import { getRemoteFlags } from '#/api/remote-flags';
import { InstrumentationKeys, REWARDS_FILTER_TYPE, RewardsType } from '#/constants';
import type { RecordId } from '#/domain/pricing/types';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { useProduct } from '#/hooks/catalogue/use-product';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useReward } from '#/hooks/rewards/use-reward';
import { useRewardCart } from '#/hooks/rewards/use-reward-cart';
import { isCurrentStore } from '#/state/current-store';
import { useAppStore } from '#/state/hooks';
import { getRewardPointsAction } from '#/state/user/points';
import { isRecord } from '#/utils/records';
import { readKind } from './reward-kinds';

/** How an attempt to order has ended. */
export interface RewardOrderResult {
  success: boolean;
  /** The server's answer, or what the payment page has reported. */
  data?: unknown;
  /** Rewards of the bag are ordered already, by an order whose answer was lost. */
  hasEarlierOrder?: boolean;
  /** The store may have paid, and the server hasn't said so. */
  isUnconfirmed?: boolean;
}

/** How an attempt to order has ended, with what was in the bag, which is empty after a success. */
export interface RewardOrderOutcome extends RewardOrderResult {
  data: Record<string, unknown>;
  rewardType?: string;
  isFreeGoodRewardProduct: boolean;
}

/** The errors of an order whose cash was refused, for support. */
function recordErrors({ errors }: Record<string, unknown>, orderNumber: RecordId = 'N/A'): void {
  for (const error of Array.isArray(errors) ? errors : []) {
    const { statusCode, statusMessage } = isRecord(error) ? error : {};
    const text = `Order number: ${orderNumber}, Status code: ${statusCode}, Message: ${statusMessage}`;
    setUserData(InstrumentationKeys.RewardRedeemTopUpPaymentFailureMsg, text);
    setUserVarsFS({ rewardRedeemTopUpPaymentFailureMsg: text });
  }
}

/** Loads again what an order of rewards has changed. */
function useRefresh() {
  const { dispatchApi } = useReduxApi();
  const { getAllRewards } = useReward();
  const { getRewardProducts } = useProduct();
  return (storeId: string) => {
    const { freeGoodRewardFlag, useRewardsBFF } = getRemoteFlags();
    const request = { rewardType: REWARDS_FILTER_TYPE.ALL, order: 'asc', onlyInStock: false };
    void getAllRewards({ request });
    if (freeGoodRewardFlag) void getRewardProducts();
    void dispatchApi(getRewardPointsAction, { storeId, useRewardsBFF });
  };
}

/** What the checkout does when an order of rewards is placed, or isn't. */
export function useRewardOutcome() {
  const { getState } = useAppStore();
  const { RedirectToView } = useNavigate();
  const { handleEmptyCart } = useRewardCart();
  const refresh = useRefresh();
  const [outcome, setOutcome] = useState<RewardOrderOutcome>();

  const finish = (
    storeId: string,
    result: RewardOrderResult | undefined,
    orderNumber?: RecordId,
  ) => {
    const state = getState();
    // Another store has a bag of its own.
    if (!isCurrentStore(state, storeId)) return;
    // There was nothing to order.
    if (!result) {
      RedirectToView(views.rewardsCatalogue, { resetToDefault: true });
      return;
    }
    const data = isRecord(result.data) ? result.data : {};
    const rewardType = state.rewardCart.rewardCartType;
    const isFreeGoodRewardProduct =
      getRemoteFlags().freeGoodRewardFlag && readKind(rewardType) === RewardsType.Product;
    if (result.success) handleEmptyCart();
    else recordErrors(data, orderNumber);
    setOutcome({ ...result, data, rewardType, isFreeGoodRewardProduct });
    refresh(storeId);
  };

  return { outcome, closeOutcome: () => setOutcome(undefined), finish, refresh };
}
