import type { RewardEntry } from '#/api/endpoints/rewards';
import { API_VERSION, ToastType } from '#/constants';
import { CreateRewardOrder } from '#/domain/pricing/cart/reward-orders';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useGlobal } from '#/hooks/app/use-global';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import { RewardOrderCheckoutAction } from '#/state/checkout/reward-checkout';
import { isCurrentStore } from '#/state/current-store';
import { useAppStore } from '#/state/hooks';
import { loadInvalidated } from '#/state/loads/reducer';
import { captureClickAction } from '#/state/reward/offers';
import { updateLoyaltyCouponSuccess } from '#/state/reward/reducer';
import { selectStoreId } from '#/state/selectors';
import { isOutsideAddress } from '#/utils/urls';

type OfferId = RewardEntry['id'];

/** Functions for the use of an offer: they order its code, or open its link. */
export function useOffers() {
  const { getState } = useAppStore();
  const { dispatch, dispatchApi } = useReduxApi();
  const { handleOpenUrl } = useGlobal();
  const { showToast } = useToast();
  const { OffersViewTranslation: translate } = useTranslate();

  return {
    /** A code is ordered like a reward for 0 points. */
    createLoyaltyOfferOrder: async (loyaltyId: OfferId): Promise<void> => {
      const state = getState();
      const storeId = selectStoreId(state) ?? '';
      const offer = state.reward.loyaltyRewards.find(({ id }) => id === loyaltyId);
      const result = await dispatchApi(RewardOrderCheckoutAction, {
        request: CreateRewardOrder([
          { id: loyaltyId, title: offer?.title, quantity: 1, points: 0 },
        ]),
        version: API_VERSION.V2,
      });
      // Another store has offers of its own.
      if (!isCurrentStore(getState(), storeId)) return;
      const [order] = 'Internal' in result.data ? (result.data.Internal ?? []) : [];
      if (result.success && order?.voucherCode) {
        dispatch(updateLoyaltyCouponSuccess({ loyaltyId, voucherCode: order.voucherCode }));
      } else {
        // Another phone may have claimed the code, or it comes later.
        dispatch(loadInvalidated('offers'));
        showToast({ type: ToastType.OFFER_ERROR, customProps: { translate } });
      }
    },
    captureClick: (rewardId: OfferId, link?: string | null): void => {
      void dispatchApi(captureClickAction, { rewardId });
      // Only web addresses are opened, whatever the partner has entered.
      if (link) void handleOpenUrl(isOutsideAddress(link) ? link.trim() : undefined);
    },
  };
}
