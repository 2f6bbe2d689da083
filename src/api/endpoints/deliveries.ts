import type { RecordId } from '#/types/common';
import type { DeliveryDateRecord, MinimumOrderRecord } from '#/types/orders';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { markForBff, withApiUrlV2 } from './routes';

/**
 * The main API has one entry for each warehouse, the backend-for-frontend one for each category.
 */
export interface DeliveryResponse {
  internal?: DeliveryDateRecord;
  external?: DeliveryDateRecord;
  deliveryDate?: { deliveryDates?: DeliveryDateRecord[] };
  /** Minimum amounts of an order. */
  moa?: { moa?: MinimumOrderRecord[] };
}

/** Tells whether the orders for the next delivery have reached its minimum amount. */
export interface DeliveryCriteria {
  deliveryData?: { moa?: { orderCriteria?: { criteriaMet?: boolean } } }[];
}

export const OrderDeliveryDatesApi = {
  getDeliveryDates: (config: CallConfig, { storeId }: { storeId: string }) =>
    client.get<unknown>(withApiUrlV2(config), path`order/delivery-dates?storeId=${storeId}`),
};

export const OrderDeliveryEstimateApi = {
  /** Uses the first enabled version of the BFF's service, or else the main API. */
  getDeliveryEstimate(
    baseConfig: CallConfig,
    { storeId, routeTypeId }: { storeId: string; routeTypeId?: RecordId },
    isBffV1?: boolean,
    isBffV2?: boolean,
  ) {
    const config = withApiUrlV2(baseConfig);
    if (isBffV1 || isBffV2) {
      return client.get<DeliveryResponse>(
        markForBff(config, 'bff-call'),
        isBffV1
          ? path`delivery-services?storeId=${storeId}`
          : path`delivery-services/v2?storeId=${storeId}`,
      );
    }
    const routeType = routeTypeId ? path`&routeTypeId=${routeTypeId}` : '';
    return client.get<DeliveryResponse>(
      config,
      path`order/deliveryEstimate?storeId=${storeId}` + routeType,
    );
  },
  /** The same as `getDeliveryEstimate` with `isBffV2`. */
  getDeliveryBFFData: (config: CallConfig, storeId: string) =>
    client.get<DeliveryResponse>(
      markForBff(config, 'bff-call'),
      path`delivery-services/v2?storeId=${storeId}`,
    ),
};

export const OrderDeliveryDataApi = {
  getDeliveryData: (config: CallConfig, storeId: string) =>
    client.get<DeliveryCriteria>(
      withApiUrlV2(config),
      path`order/delivery-data?storeId=${storeId}`,
    ),
};

export const OrderDeliveryValidationDataApi = {
  validateDeliveryData: (
    config: CallConfig,
    { deliveryDate, routeTypeId }: { deliveryDate: string; routeTypeId?: RecordId },
  ) =>
    client.get<{ hasOrder?: boolean }>(
      markForBff(config, 'bff-call'),
      path`orders/hasOrderForDeliveryDate?requestedDeliveryDate=${deliveryDate}&routeTypeId=${routeTypeId}`,
    ),
};
