import type {
  DeliveryDateRecord,
  DeliveryEstimateRecord,
  MinimumOrderRecord,
  OrderCreditRecord,
  OrderHistoryRecord,
  SplitRuleRecord,
} from '#/types/orders';
import type { RewardHistoryItem } from '#/types/rewards';
import type { StoreLocation } from '#/types/stores';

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
  /** The minimum order amount. */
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
