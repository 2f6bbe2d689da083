import type { RecordId } from '#/types/common';
import type { DeliveryDateRecord, MinimumOrderRecord } from '#/types/orders';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { markForBff, withSecondApi } from './routes';

/**
 * The main API has one entry for each warehouse, the backend-for-frontend one for each category.
 */
export interface DeliveryResponse {
  internal?: DeliveryDateRecord;
  external?: DeliveryDateRecord;
  deliveryDate?: { deliveryDates?: DeliveryDateRecord[] };
  moa?: { moa?: MinimumOrderRecord[] };
}

export interface DeliveryCriteria {
  deliveryData?: { moa?: { orderCriteria?: { criteriaMet?: boolean } } }[];
}

export const OrderDeliveryDatesApi = {
  getDeliveryDates: (config: CallConfig, { storeId }: { storeId: string }) =>
    client.get<unknown>(withSecondApi(config), path`order/delivery-dates?storeId=${storeId}`),
};

export const OrderDeliveryEstimateApi = {
  getDeliveryEstimate(
    baseConfig: CallConfig,
    { storeId, routeTypeId }: { storeId: string; routeTypeId?: RecordId },
    isBFF?: boolean,
    isSecondBFF?: boolean,
  ) {
    const config = withSecondApi(baseConfig);
    if (isBFF || isSecondBFF) {
      return client.get<DeliveryResponse>(
        markForBff(config, 'bff-call'),
        isBFF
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
  getDeliveryBFFData: (config: CallConfig, storeId: string) =>
    client.get<DeliveryResponse>(
      markForBff(config, 'bff-call'),
      path`delivery-services/v2?storeId=${storeId}`,
    ),
};

export const OrderDeliveryDataApi = {
  getDeliveryData: (config: CallConfig, storeId: string) =>
    client.get<DeliveryCriteria>(
      withSecondApi(config),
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
