import type { ApiConfig } from '#/api/api-config';
import { type JoinResult, type SalesTarget, TargetAPI } from '#/api/endpoints/rewards';
import { asList, requestSafely } from '#/api/request-safely';
import type { RecordId } from '#/domain/pricing/types';
import { isCurrentStore } from '../current-store';
import { withLoader } from '../global/with-loader';
import { loadForStore } from '../load-for-store';
import { showLoadFailure } from '../overlay/actions';
import type { AppThunk } from '../thunk';
import { joinCampaignSuccess, targetsError, targetsSuccess } from './reducer';

interface StoreRequest {
  storeId: string;
  useRewardsBFF?: boolean;
}

/** Loads the store's sales targets again, and gives them; none when they can't be had. */
export const getSalesTargets =
  (request: StoreRequest, config: ApiConfig): AppThunk<Promise<SalesTarget[]>> =>
  async (dispatch) => {
    const targets = await dispatch(
      loadForStore({
        name: 'salesTargets',
        config,
        request: () => TargetAPI.getTargets(config, request),
        select: ({ data }) => asList(data),
        onSuccess: targetsSuccess,
        onError: () => targetsError(),
      }),
    );
    return targets ?? [];
  };

/** Takes the store into a target that has to be joined. The response is empty when that has failed. */
export const setJoinCampaign = (
  request: StoreRequest & { targetId: RecordId },
  config: ApiConfig,
): AppThunk<Promise<JoinResult>> =>
  withLoader(async (dispatch, getState) => {
    const outcome = await requestSafely(
      () => TargetAPI.setJoinCampaign(config, request),
      (result) => (result.salesTargetId ? result : undefined),
    );
    if (!isCurrentStore(getState(), request.storeId)) return {};
    if ('value' in outcome) {
      dispatch(joinCampaignSuccess(outcome.value));
      return outcome.value;
    }
    dispatch(showLoadFailure(outcome.failure));
    // A join whose response was lost may have counted.
    await dispatch(getSalesTargets(request, config));
    return {};
  });
