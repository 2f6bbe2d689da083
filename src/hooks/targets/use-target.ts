import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useSubmission } from '#/hooks/forms/use-submission';
import { useAppStore } from '#/state/hooks';
import { selectStoreId } from '#/state/selectors';
import { getSalesTargets, setJoinCampaign } from '#/state/target/loading';
import type { RecordId } from '#/types/common';

/** Loads the sales targets of the store, and joins those that have to be joined. */
export function useTarget() {
  const { getState } = useAppStore();
  const { dispatchApi } = useReduxApi();
  const { useRewardsBFF } = useGBFeatureFlagHook();
  const getStoreId = () => selectStoreId(getState()) ?? '';
  const { submit } = useSubmission((targetId: RecordId) =>
    dispatchApi(setJoinCampaign, { targetId, storeId: getStoreId(), useRewardsBFF }),
  );
  return {
    getAllTargets: () => dispatchApi(getSalesTargets, { storeId: getStoreId(), useRewardsBFF }),
    /** Joins a campaign; returns undefined while the previous press is still being handled. */
    optLayeredCampaign: submit,
  };
}
