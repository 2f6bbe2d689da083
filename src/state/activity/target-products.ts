import type { ApiConfig } from '#/api/api-config';
import { ActivityAPI } from '#/api/endpoints/activities';
import { asList } from '#/api/request-safely';
import { loadForStore } from '../load-for-store';
import { targetMergedProductsSuccess } from './reducer';

/** Loads the targets of the store, each with the products that count for it. Loads no catalogue. */
export const getProductBFFAction = (request: { targetType: string }, config: ApiConfig) =>
  loadForStore({
    name: 'targetProducts',
    config,
    request: () => ActivityAPI.targetStoreBFF(request, config),
    select: ({ targets }) => asList(targets),
    onSuccess: targetMergedProductsSuccess,
  });
