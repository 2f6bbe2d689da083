import type { RecordId } from '#/types/common';
import type {
  OrderCreditRecord,
  OrderHistoryRecord,
  PlaceOrderRequestRecord,
  PointsEstimate,
  SplitRuleRecord,
} from '#/types/orders';
import type { RewardOrderRequest } from '#/types/rewards';
import { jsonToQueryString } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client, updateHeadersWithBFFConfig } from '../client';
import { path } from './path';
import { markForBff, withApiUrlV2 } from './routes';

export interface PlacedOrder {
  orderId?: RecordId;
  orderNumber?: string;
  estimatedPoints?: number;
  /** Delivery date as the history will show it. */
  estimatedDeliveryDate?: string | null;
  /** Codes of digital rewards, separated by commas. */
  voucherCode?: string;
}

/** The orders of both warehouses. If neither has an `orderId`, nothing was placed. */
export interface OrderSubmission {
  Internal?: PlacedOrder[];
  External?: PlacedOrder[];
  msg?: string;
  errorCode?: string;
  errors?: { statusCode?: string; statusMessage?: string }[];
  /** Products that are out of stock, if the order was rejected for that reason. */
  products?: RecordId[] | null;
}

export interface OrderList {
  orders?: OrderHistoryRecord[];
  metadata?: { totalItems?: number };
  /** Number of the reward types in the list, and their names. */
  rewardTypeCount?: number;
  rewardType?: string[];
}

interface OrderCall {
  /** One order for each warehouse, the internal one first, or a reward order. */
  request: PlaceOrderRequestRecord[] | RewardOrderRequest;
  isBFFEnabled?: boolean;
  rewardOrderBFFEnabled?: boolean;
}

export const OrderAPI = {
  submitOrder({ request, isBFFEnabled, rewardOrderBFFEnabled }: OrderCall, baseConfig: CallConfig) {
    const config = withApiUrlV2(baseConfig);
    if (!isBFFEnabled && !rewardOrderBFFEnabled) {
      return client.post<OrderSubmission>(config, 'order', request);
    }
    return client.post<OrderSubmission>(
      markForBff(config, 'bff-call'),
      rewardOrderBFFEnabled ? 'orders/rewards' : 'orders',
      request,
    );
  },
};

export const UpdateOrderAPI = {
  /** Updates an order of rewards. */
  updateOrder: (order: object, config: CallConfig) =>
    client.post<unknown>(config, 'order/update', order),
};

export const AllOrdersAPI = {
  /** Loads orders of products or of rewards, with their status. */
  getOrder({ isBFF, ...query }: { isBFF?: boolean; [field: string]: unknown }, config: CallConfig) {
    if (!isBFF) {
      const address = `order${jsonToQueryString(query)}`;
      return client.get<OrderList>(withApiUrlV2(config), address);
    }
    const bffQuery = jsonToQueryString({ customerId: config.STOREID, ...query });
    return client.get<OrderList>(updateHeadersWithBFFConfig(config), `orders/oms${bffQuery}`);
  },
};

export const SalesHistoryOrders = {
  /** Loads what the store has bought, also without the app, to order it again. */
  getSalesHistoryOrders: (query: object, config: CallConfig) =>
    client.get<OrderList>(withApiUrlV2(config), `salesHistory${jsonToQueryString(query)}`),
};

export const SalesHistoryOrdersDetails = {
  getSalesHistoryOrdersDetails: ({ id }: { id: RecordId }, config: CallConfig) =>
    client.get<OrderList>(withApiUrlV2(config), path`salesHistory/${id}`),
};

export const getDownloadInvoiceLink = {
  getInvoicePdfDownloadLink: ({ orderNumber }: { orderNumber: string }, config: CallConfig) =>
    client.get<{ success?: boolean; invoiceDownloadUrl?: string; invoiceFileName?: string }>(
      config,
      path`getInvoicePdfDownloadLink?orderNumber=${orderNumber}`,
    ),
};

export const OrderCreditApi = {
  getOrderCredit: (config: CallConfig) =>
    client.get<{ credit?: OrderCreditRecord }>(withApiUrlV2(config), 'order/credit'),
};

export const OrderEstimatedPointsApi = {
  getEstimatedPoints(
    config: CallConfig,
    internalTotalPrice: number,
    externalTotalPrice: number,
    productIds: readonly RecordId[] = [],
    isBFF = false,
  ) {
    if (isBFF) {
      return client.post<PointsEstimate>(
        updateHeadersWithBFFConfig(config),
        'rewards/rewardsEstimatedPoints',
        { internalTotalPrice, externalTotalPrice, productIds: productIds.join(',') },
      );
    }
    return client.get<PointsEstimate>(
      withApiUrlV2(config),
      path`order/rewardsEstimatedPoints?internalTotalPrice=${internalTotalPrice}&externalTotalPrice=${externalTotalPrice}&productIds=${productIds}`,
    );
  },
};

export const SplitOrderDecisionTableApi = {
  getSplitOrderDecisionTable: (config: CallConfig) =>
    client.get<SplitRuleRecord[]>(config, 'splitDecisionList'),
};

export const AddStoreAPI = {
  AddNewStore: (
    store: { userIdType?: string; userId?: string; erpId?: string; taxId?: string },
    config: CallConfig,
  ) => client.post<{ success?: boolean; errorCode?: string }>(config, 'auth/addStore', store),
};
