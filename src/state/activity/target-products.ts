import type { ApiConfig } from '#/api/api-config';
import { asList } from '#/api/ask-server';
import { ActivityAPI } from '#/api/endpoints/activities';
import { loadForStore } from '../load-for-store';
import { targetMergedProductsSuccess } from './reducer';

/** The targets of the store with the products that count for each. */
export const getProductBFFAction = (request: { targetType: string }, config: ApiConfig) =>
  loadForStore({
    name: 'targetProducts',
    config,
    ask: () => ActivityAPI.targetStoreBFF(request, config),
    read: ({ targets }) => asList(targets),
    take: targetMergedProductsSuccess,
  });
