import type { NumericText, RecordId, SplitRuleRecord } from '#/domain/pricing/types';
import type { LocalisedText } from '../global/types';
import type { StoreLocation } from '../store/types';

/** A line of an order, as the order services send it. */
export interface OrderHistoryItem {
  id: RecordId;
  name?: LocalisedText | null;
  size?: LocalisedText | null;
  basePrice?: NumericText;
  /** Some services send this misspelt name, others the correct one below. */
  converstionMultiplierToBase?: number | null;
  conversionMultiplierToBase?: number | null;
  unitType?: string;
  saleUnit?: string;
  imageURL?: string | string[];
  quantity?: number;
  quantityFulfilled?: number;
  acceptedQuantity?: number;
  rejectedQuantity?: number;
  unitPrice?: NumericText;
  finalPrice?: NumericText;
  /** The price that counts once the delivery has left. */
  finalNetPrice?: NumericText;
  /** Amount without taxes. */
  subTotal?: NumericText;
  itemState?: string;
  isPromotional?: boolean;
  /** Ordered, but not delivered. */
  removeStatus?: boolean;
  IsNotDeliverableItem?: boolean;
  /** Delivered as a substitute. */
  additionalItemStatus?: boolean;
  IsReplacementProduct?: boolean;
  isReturn?: boolean;
  IsDeposit?: boolean;
  depositTypeAFH?: unknown;
  [field: string]: unknown;
}

/**
 * An order of the history, as the order services send it. Fields that are not declared here are
 * passed on unchanged.
 */
export interface OrderHistoryRecord {
  id: RecordId;
  orderDate?: string;
  deliveryDate?: string;
  estimatedDeliveryDate?: string;
  orderNumber?: string;
  orderStatus?: string;
  orderType?: string;
  /** Reason for the cancellation; in reward orders in all languages. */
  cancellationReason?: LocalisedText | string;
  sourceOrderId?: RecordId;
  routeTypeId?: RecordId;
  routeTypeName?: string | Record<string, string>;
  isReturnOrder?: boolean;
  /** "ASN" (advance shipping notice) when the delivery has been announced. */
  lastAckType?: string;
  /** Number of items; below 0 for a return. */
  itemCount?: number;
  cardType?: string;
  paymentTransactionCardLastFourDigits?: string;
  estimatedPoints?: number;
  deliveredPoints?: number;
  promotionalPoint?: number;
  invoiceDownload?: boolean;
  totalTax?: NumericText;
  subtotal?: NumericText;
  totalPrice?: NumericText;
  totalNetPrice?: NumericText;
  /** The order's total as every list shows it, calculated on the device. */
  deliveryPrice?: NumericText;
  items?: OrderHistoryItem[];
  [field: string]: unknown;
}

/** A code that a reward is redeemed with. */
export interface RewardCode {
  /** Undefined until it is issued. */
  code?: string;
  codeExpiredDate?: string;
  expired?: boolean;
  /** True while the code isn't issued yet. */
  partial?: boolean;
  /** Address of the web page where it is redeemed. */
  Url?: string;
}

/** One item of a reward order. */
export interface RewardHistoryItem {
  id: RecordId;
  orderDate?: string;
  orderNumber?: string;
  orderStatus?: string;
  cancellationReason?: LocalisedText | string;
  sourceOrderId?: RecordId;
  rewardItemId?: RecordId;
  itemId?: RecordId;
  name?: LocalisedText | null;
  imageURL?: string | string[];
  points?: number;
  quantity?: number;
  quantityAvailable?: number;
  rewardType?: string;
  /** The services misspell this name. */
  counponInfo?: RewardCode[] | null;
  voucherCode?: string;
  /** Status of a product or discount; rewards with codes have none. */
  rewardStatus?: string;
  rewardExpirationDate?: string;
  [field: string]: unknown;
}

export interface MinimumOrderRecord {
  minAmount?: number;
  routeTypeId?: RecordId;
  /** The minimums of all categories. The fields of this object are those of the cart's category. */
  moa?: MinimumOrderRecord[];
  [field: string]: unknown;
}

/** One date that the delivery services offer. */
export interface DeliveryDateRecord {
  deliveryDate?: string;
  routeTypeId?: RecordId;
  routeType?: string;
  routeId?: RecordId;
  locationId?: RecordId;
  orderCutOffTime?: string | null;
  cutoffTime?: string;
  /** Time from the order to the delivery. */
  leadTime?: string | number | null;
  hasOrderPlaced?: boolean;
  [field: string]: unknown;
}

/** Response of a delivery service, by warehouse; or the date that was chosen from it. */
export interface DeliveryEstimateRecord {
  internal?: DeliveryDateRecord;
  external?: DeliveryDateRecord;
  [field: string]: unknown;
}

export interface DeliveryData {
  deliveryDate?: DeliveryEstimateRecord;
  deliveryDates?: DeliveryDateRecord[];
  /** Time of the request, in milliseconds. */
  deliveryDateExpiration?: number;
  moa?: MinimumOrderRecord;
}

export interface OrderCreditRecord {
  /** "Y" stops orders on credit. */
  block?: string;
  limit?: number;
  creditLimit?: number;
  used?: number;
  available?: number | null;
  overdue?: number;
  overdueInvoicesBlock?: boolean | string;
  payerLevel?: boolean | string;
  [field: string]: unknown;
}

export interface PointsEstimate {
  pointsEarned?: number | null;
  internalPointsEarned?: number | null;
  externalPointsEarned?: number | null;
}

/** Orders, deliveries and credit of the current store. Not saved. */
export interface OrderState {
  /** The store that this state belongs to. */
  storeId?: string;
  loading: boolean;
  allOrders: OrderHistoryRecord[];
  orderBatchCount?: number;
  /** Number of all orders of the store, whatever the filter of the list. */
  entireOrderCount?: number;
  orderDetails: OrderHistoryRecord[];
  moa?: MinimumOrderRecord;
  estimatedDeliveryDates?: DeliveryDateRecord[];
  deliveryDateExpiration?: number;
  estimatedDeliveryDate?: DeliveryEstimateRecord;
  availableDates?: unknown;
  isDeliveryCriteriaMet?: boolean;
  rewardsHistory: RewardHistoryItem[];
  rewardsHistoryTotalCount: number;
  rewardOrderCount: number;
  rewardTypeCount: number;
  rewardTypes?: string[];
  salesHistory: OrderHistoryRecord[];
  salesHistoryBatchCount?: number;
  /** The rule for splitting carts; null when none fits the store. */
  splitRule: SplitRuleRecord | null;
  splitOrderDecisionTable?: SplitRuleRecord[];
  estimatedPoints?: number | null;
  externalEstimatedPoints?: number | null;
  orderCredit?: OrderCreditRecord;
  location?: StoreLocation[];
  orderNote?: string | null;
}
