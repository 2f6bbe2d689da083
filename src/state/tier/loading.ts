import type { ApiConfig } from '#/api/api-config';
import { TierAPI, type TierRecord } from '#/api/endpoints/rewards';
import { loadForStore } from '../load-for-store';
import type { AppThunk } from '../thunk';
import { fetchTiersError, fetchTiersStart, fetchTiersSuccess } from './reducer';

/**
 * Returns the record if it is valid, or an empty list for a store without a tier, so that it isn't
 * requested again.
 */
function readTier(tier: TierRecord | null): TierRecord | [] | undefined {
  if (!tier) return [];
  return tier.color || tier.languages || tier.activities ? tier : undefined;
}

/** Loads the tier that the current store has reached, with its points multiplier. */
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
