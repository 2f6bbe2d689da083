import type { ServerList, StoreExecutionTargetRecord } from '#/state/activity/types';
import type { AssociatedTarget } from '#/utils/targets/associated';
import { jsonToQueryString } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { markForBff } from './routes';

interface StoreQuery {
  storeId: string;
  [field: string]: string | undefined;
}

/** The user has read that a target is complete. */
export interface ReadCompletion {
  executionId: string | number;
  notifyUserStatus: true;
}

export const ActivityAPI = {
  getStoreExecutionTarget: ({ storeId, ...query }: StoreQuery, config: CallConfig) =>
    client.get<ServerList<StoreExecutionTargetRecord>>(
      config,
      path`perfectstore/storeexecution/${storeId}` + jsonToQueryString(query),
    ),
  /** The store's targets, each with the products that count for it. */
  targetStoreBFF: (query: { targetType: string }, config: CallConfig) =>
    client.get<{ targets?: AssociatedTarget[] }>(
      markForBff(config, 'products-b2b-bff'),
      path`perfectstore/merged/${config.STOREID}` + jsonToQueryString(query),
    ),
  storeExecutionUpdateNotification: (completion: ReadCompletion, config: CallConfig) =>
    client.put<unknown>(config, 'perfectstore/executionUpdateNotifyUser', completion),
};
