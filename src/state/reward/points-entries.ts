import type { ApiConfig } from '#/api/api-config';
import { RewardAPI } from '#/api/endpoints/rewards';
import { asList, requestOrUndefined } from '#/api/request-safely';
import { TYPE_FILTERS } from '#/constants';
import type { PointsEntry } from '#/types/rewards';
import {
  type ReceivedEntry,
  withShortTimeout,
} from '../unconfirmed-writes/send-without-duplicates';

/**
 * Number of history entries to search: as many as a busy store has while a request without a response
 * is remembered.
 */
const searchedEntries = 200;

/**
 * Finds entries of a store's points history, which prove that a request was accepted. A balance
 * proves nothing, since other entries change it too. Returns `undefined` when the request fails.
 */
export const findPointsEntries = (
  query: { storeId: string; useRewardsBFF?: boolean },
  isWanted: (entry: PointsEntry) => boolean,
  config: ApiConfig,
): Promise<ReceivedEntry[] | undefined> =>
  requestOrUndefined(
    () => {
      const args = { type: TYPE_FILTERS.ALL, offset: 0, order: 'desc', limit: searchedEntries };
      return RewardAPI.getPointsBreakdown({ ...query, args }, withShortTimeout(config));
    },
    ({ data }) =>
      asList(data)
        ?.filter(isWanted)
        .map(({ created, id }) => ({ id, date: created })),
  );
