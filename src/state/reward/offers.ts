import type { ApiConfig } from '#/api/api-config';
import { type OfferQuery, RewardAPI, type RewardEntry } from '#/api/endpoints/rewards';
import { asList, requestSafely } from '#/api/request-safely';
import type { RecordId } from '#/domain/pricing/types';
import { loadForStore } from '../load-for-store';
import { showLoadFailure } from '../overlay/actions';
import { API } from '../product/types';
import type { AppThunk } from '../thunk';
import { loyaltyRewardsSuccess } from './reducer';
import { sampleOffers } from './sample-offers';

/** What the store has taken stays, though there may be no more of it. */
const isShown = ({ inStock, loyaltyCoupon }: RewardEntry) => Boolean(loyaltyCoupon) || inStock;

/** Codes and pages of partners. An empty list when they can't be had. */
export const getLoyaltyRewardsAction =
  (
    { type, ...request }: OfferQuery & { type?: number },
    config: ApiConfig,
  ): AppThunk<Promise<RewardEntry[]>> =>
  async (dispatch) => {
    if (type === API.IgnoreAPI) {
      dispatch(loyaltyRewardsSuccess(sampleOffers));
      return sampleOffers;
    }
    const offers = await dispatch(
      loadForStore({
        name: 'offers',
        config,
        request: () => RewardAPI.getLoyaltyRewards(request, config),
        select: ({ items }) => asList(items)?.filter(isShown),
        onSuccess: loyaltyRewardsSuccess,
        onError: showLoadFailure,
      }),
    );
    return offers ?? [];
  };

/** Counts that somebody was interested. Returns what went wrong, if anything did. */
export const captureClickAction =
  (
    request: { rewardId: RecordId; useRewardsBFF?: boolean },
    config: ApiConfig,
  ): AppThunk<Promise<true | string>> =>
  async (dispatch) => {
    // There is nothing to read in the response.
    const outcome = await requestSafely(
      () => RewardAPI.captureClick(request, config),
      () => true,
    );
    if ('value' in outcome) return true;
    dispatch(showLoadFailure(outcome.failure));
    return outcome.failure.message ?? '';
  };
