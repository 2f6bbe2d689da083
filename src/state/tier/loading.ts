import type { ApiConfig } from '#/api/api-config';
import { TierAPI, type TierRecord } from '#/api/endpoints/rewards';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import { fetchTiersError, fetchTiersStart, fetchTiersSuccess } from './reducer';

/** The record, if it is one. An empty list for a store without a step, so that nobody asks again. */
function readTier(tier: TierRecord | null): TierRecord | [] | undefined {
  if (!tier) return [];
  return tier.color || tier.languages || tier.activities ? tier : undefined;
}

/** The step that the current store has reached, with what it multiplies points by. */
export const fetchTiers =
  (request: { storeId: string; country: string }, config: ApiConfig): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(
      loadForStore({
        name: 'tier',
        config,
        request: () => {
          dispatch(fetchTiersStart());
          return TierAPI.getTiers(config, request);
        },
        select: readTier,
        onSuccess: (tiers) => fetchTiersSuccess({ tiers }),
        onError: ({ message }) => fetchTiersError({ error: message || 'Failed to fetch tiers.' }),
      }),
    );
  };
