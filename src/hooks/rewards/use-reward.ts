import { useState } from 'react';
import { Platform } from 'react-native';
import type { PointsBreakdownRequest, RewardEntry, RewardQuery } from '#/api/endpoints/rewards';
import { API_VERSION } from '#/constants';
import { getRewardFormattedData } from '#/domain/pricing/rewards';
import {
  useFeatureFlagHook,
  useGBFeatureFlagHook,
  useLocalFeatureFlag,
} from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { views } from '#/hooks/navigation/routes';
import type { ScreenName } from '#/hooks/navigation/screen-params';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { selectBagBalance } from '#/state/checkout/reserved-rewards';
import { useAppSelector, useAppStore } from '#/state/hooks';
import {
  getAllPointsBreakdownAction,
  getAllRewardsAction,
  getInitialPointsBreakdownAction,
  getLatestPointsAction,
} from '#/state/reward/loading';
import { pointsBreakdownReset } from '#/state/reward/reducer';
import { selectCurrentStore } from '#/state/selectors';
import { invokeAsync } from '#/utils/deferred';
import { onlyCollects } from '#/utils/stores';
import { checkRedemption } from './redemption-limit';
import { useTopUpPaymentConfig } from './use-top-up-payment-config';

/** Milliseconds to wait: iOS can't open a modal while another one is closing. */
const modalDelayMs = Platform.OS === 'android' ? 0 : 500;

/** The pop-up about a reward that a store can't have before it has ordered more. */
function useRedemptionBlock() {
  const store = useAppStore();
  const { RewardsViewTranslation: texts } = useTranslate();
  const { blockFactorRemoveOrderCTA } = useLocalFeatureFlag();
  const storeType = useAppSelector((state) => selectCurrentStore(state)?.permissions);
  const [showOverlayModal, setShowOverlayModal] = useState(false);
  const [description, setDescription] = useState('');
  const removeOrderCTA = blockFactorRemoveOrderCTA && onlyCollects(storeType);
  return {
    /**
     * Returns whether the store can redeem a reward with this number of points. If not, a pop-up
     * says so.
     */
    handleRedeemReward: (points: number): boolean => {
      const check = checkRedemption(points, store.getState().reward, texts);
      if (!check) return true;
      setDescription(check.description);
      invokeAsync(() => setShowOverlayModal(!check.isAllowed), modalDelayMs);
      return check.isAllowed;
    },
    showOverlayModal,
    setShowOverlayModal,
    closeBlockFactorContainer: () => setShowOverlayModal(false),
    description,
    /** The buttons of the pop-up. */
    blockFactor: {
      removeOrderCTA,
      ctaTranslation: removeOrderCTA
        ? {
            orderBtnTitle: texts.Rewards_Catalogue_go_to_rewards,
            rewardsBtnTitle: texts.close_label,
          }
        : {
            orderBtnTitle: texts.Rewards_Catalogue_take_me_order,
            rewardsBtnTitle: texts.Rewards_Catalogue_go_to_rewards,
          },
    },
  };
}

/** The pop-up that explains how to earn points. */
function useEarnRewardsPopUp() {
  const { RedirectToView } = useNavigate();
  const { Profile_NeedHelpRequired } = useFeatureFlagHook();
  const [showEarnRewardsPopUp, handleEarnRewardsModal] = useState(false);
  const leaveTo = (view: ScreenName) => {
    handleEarnRewardsModal(false);
    RedirectToView(view);
  };
  return {
    showEarnRewardsPopUp,
    handleEarnRewardsModal,
    handleShowEarnRewardsModal: () => handleEarnRewardsModal(true),
    handleRedirectToShowMore: () => leaveTo(Profile_NeedHelpRequired ? views.faq : views.target),
    handleRedirectToHome: () => leaveTo(views.home),
  };
}

/** Returns the requests of the loyalty programme, and checks which rewards the store can redeem. */
export function useReward() {
  const { dispatch, dispatchApi } = useReduxApi();
  const { useRewardsBFF, isNewDesignEnabled } = useGBFeatureFlagHook();
  const { currentLanguageCode } = useLanguage();
  const { Translate } = useTranslate();
  const topUpPaymentConfig = useTopUpPaymentConfig();
  const balance = useAppSelector(selectBagBalance);
  const history = (storeId: string, args?: PointsBreakdownRequest) => ({
    storeId,
    args,
    useRewardsBFF,
    version: isNewDesignEnabled ? API_VERSION.V3 : API_VERSION.V1,
  });
  return {
    /**
     * Resolves when the request has ended, successfully or not. The rewards are stored in the Redux
     * state.
     */
    getAllRewards: async ({ request = {} }: { request?: RewardQuery } = {}) => {
      await dispatchApi(getAllRewardsAction, { ...request, useRewardsBFF });
      return true;
    },
    getReward: (entry: RewardEntry) =>
      getRewardFormattedData(entry, balance, topUpPaymentConfig, currentLanguageCode, Translate),
    getInitialPointsBreakdown: (storeId: string, args?: PointsBreakdownRequest) =>
      dispatchApi(getInitialPointsBreakdownAction, history(storeId, args)),
    getAllPointsBreakdown: (storeId: string, args?: PointsBreakdownRequest) =>
      dispatchApi(getAllPointsBreakdownAction, history(storeId, args)),
    getLatestPoints: (storeId: string) => dispatchApi(getLatestPointsAction, history(storeId)),
    resetBreakdownPoints: () => dispatch(pointsBreakdownReset()),
    topUpPaymentConfig,
    ...useEarnRewardsPopUp(),
    ...useRedemptionBlock(),
  };
}
