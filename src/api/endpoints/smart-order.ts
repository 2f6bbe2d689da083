import { appendFile } from '#/platform/upload';
import type { LocalFile } from '#/platform/upload/types';
import type { SmartOrderRecord, SmartRecommendation } from '#/types/carts';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';

interface StoreQuery {
  storeId: string;
  /** Name of the country in the service. */
  countryName: string;
}

interface PhotoQuery extends StoreQuery {
  siteId: string | number;
  /** Id of the upload; empty until the response to the first photo has one. */
  txnId: string;
  isLast: boolean;
  message: string;
}

export interface SmartOrderBudget extends StoreQuery {
  budget: string | number;
  cartPrice: string | number;
  /** Products of the smart order; undefined while it isn't loaded. */
  products?: SmartRecommendation[];
  siteId: string | number;
}

function withSmartOrderUrl(config: CallConfig): CallConfig {
  return { ...config, API_URL: config.BRAIN_CAF_URL || '' };
}

function toStoreQuery(query: StoreQuery | undefined): string {
  return query ? path`?storeId=${query.storeId}&countryName=${query.countryName}` : '';
}

function toPhotoQuery(query: PhotoQuery | undefined): string {
  if (!query) return '';
  const { countryName, storeId, siteId, txnId, isLast, message } = query;
  return path`?countryName=${countryName}&storeId=${storeId}&siteId=${siteId}&txnId=${txnId}&isLast=${isLast}&message=${message}`;
}

/** Orders that are calculated from photos of a store's shelves. */
export const GSCAFApi = {
  getSmartOrderStatus: (config: CallConfig, query?: StoreQuery) =>
    client.get<{ data?: { smartOrderStatus?: string } }>(
      withSmartOrderUrl(config),
      `smart-orders/status${toStoreQuery(query)}`,
    ),
  async sendSmartOrderImage(config: CallConfig, query: PhotoQuery | undefined, photo: LocalFile) {
    const form = new FormData();
    await appendFile(form, 'images', photo);
    return client.post<{ txnId?: string }, FormData>(
      withSmartOrderUrl(config),
      `images${toPhotoQuery(query)}`,
      form,
    );
  },
  getSmartOrder: (config: CallConfig, query?: StoreQuery) =>
    client.get<SmartOrderRecord>(withSmartOrderUrl(config), `smart-orders${toStoreQuery(query)}`),
  /**
   * Sends a new budget. The service has accepted it only when the `status` in the body is 200 as
   * well.
   */
  sendSmartOrderRevisedBudget: (
    config: CallConfig,
    { storeId, countryName, budget, cartPrice, products, siteId }: SmartOrderBudget,
  ) =>
    client.post<SmartOrderRecord & { status?: number }, SmartOrderBudget>(
      withSmartOrderUrl(config),
      'smart-orders/budget',
      {
        storeId,
        countryName,
        budget,
        cartPrice,
        products,
        siteId,
      },
    ),
};
