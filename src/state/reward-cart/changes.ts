import type { ApiConfig } from '#/api/api-config';
import { readConfiguration } from '#/api/configuration-values';
import { getTopUpPaymentConfig, selectTopUpTerms } from '../reward/top-up';
import type { RootState } from '../root-state';
import type { AppThunk } from '../thunk';
import { emptyCart, updateCartProductQuantitySuccess, updateCartSuccess } from './actions';
import type { BagChange, BagPayment } from './bag';
import type { ZatcaConfig } from './types';

interface Labelled {
  /** The word for points, for what the lines of the bag show. */
  pointsLabel?: string;
}

function readPayment(state: RootState, config: ApiConfig, pointsLabel?: string): BagPayment {
  const { pointsSummary, userRewardPoints } = state.user;
  return {
    topUpPaymentConfig: getTopUpPaymentConfig(
      selectTopUpTerms(state),
      config.API_SITE_ID,
      pointsLabel,
    ),
    totalRewardPoints: userRewardPoints,
    pointsSummary,
    isZatcaEnabled: readConfiguration(state.global.featureFlags).Config_Zatca_PointsSection,
  };
}

export const updateCartAction =
  (
    { pointsLabel, ...change }: Labelled & Omit<BagChange, keyof BagPayment>,
    config: ApiConfig,
  ): AppThunk =>
  (dispatch, getState) => {
    dispatch(updateCartSuccess({ ...change, ...readPayment(getState(), config, pointsLabel) }));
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

export const emptyCartAction = (): AppThunk => (dispatch) => {
  dispatch(emptyCart());
};
