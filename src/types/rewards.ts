import type { AcceptedDocument, CustomAddress } from './account';
import type { LocalisedText, RecordId } from './common';
import type { CatalogueProductRecord, ProductText } from './products';

/** One reward of the bag. The last five fields are worked out when cash tops up the points. */
export interface RewardLineRecord {
  id: RecordId;
  rewardId?: RecordId;
  productId?: RecordId;
  quantity: number;
  /** Points for one piece. */
  points: number;
  /** What one piece is worth, in money. */
  value?: number;
  taxRate?: number;
  rewardType?: string;
  rewardCode?: string;
  title?: ProductText;
  shortDescription?: ProductText;
  thumbnailImage?: string | string[];
  isDepositProduct?: boolean;
  /** True if points from orders can pay; `isEngagement`: points from activities. */
  isLoyalty?: boolean;
  isEngagement?: boolean;
  /** The price as text, with the cash that tops up the points. */
  totalPointDisplay?: string;
  /** The part of the price that is paid with points. */
  topUpPoints?: number;
  topUpTax?: number;
  topUpAmount?: number;
  topUpAmountWithoutTax?: number;
}

export interface TopUpPaymentConfig {
  enabled?: boolean;
  URL?: string;
  pointsPerCurrencyUnit?: number;
  currencyType?: string;
  currencyCode?: string;
  pointsLabel?: string;
}

export interface RewardCartItem {
  id: RecordId;
  quantity: number;
  deliveryMethod: string;
  rewardType?: string;
  rewardName: string;
  externalId?: RecordId;
  rewardValue?: number;
  rewardCode?: string;
  rewardDescription: string;
  taxRate?: number;
  pointsPerItem?: number;
  totalPoints?: number;
}

/** The person who gets a reward in the owner's place. */
export interface Beneficiary {
  beneficiaryPhone: string;
  beneficiaryName: string;
  beneficiaryIDType: string;
  beneficiaryTaxID: string;
}

/** The buyer of rewards with the delivery address. Its fields depend on the country. */
export interface RewardBuyer extends Partial<CustomAddress> {
  fullName?: string;
  addressLine?: string;
  subProvince?: string;
  taxNo?: string;
  customerId?: string;
  companyName?: string;
  // The following fields belong to a payment card.
  rewardType?: string;
  rewardFormat?: string;
  IDNumber?: string;
  DOB?: string;
}

export interface RewardOrderRecord {
  orderType: string;
  orderDate: string | number;
  totalPoints: number;
  /** Phones send it, too. */
  browserCart: true;
  cartItems: RewardCartItem[];
  /** The balance that pays, where a store has two: "loyalty" or "engagement". */
  rewardPointConfigType: string | null;
  /** Network operator of the phone that gets the reward. */
  vendorId?: RecordId;
  beneficiary?: Partial<Beneficiary>;
  soldTo?: RewardBuyer;
  termsAccepted?: AcceptedDocument[];
  /** The server uses this spelling. */
  isResereved?: true;
  /** The part of `totalPoints` that is paid with points; cash tops up the rest. */
  pointDeduction?: number;
  /** Amount with two decimals. */
  topUpPaymentAmount?: string;
}

/** The server expects a reward order as a list with one entry. */
export type RewardOrderRequest = [RewardOrderRecord];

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
  rewardInStock?: boolean;
}

export interface PointsEntry {
  id: RecordId;
  created?: string;
  points?: number;
  tags?: string[] | string;
  type?: string;
  /** A `PointStatus`. */
  pointStatus?: string;
  /** Number of the order that earned the points. */
  identifier?: string;
  /** Title of the activity, for an entry without `display_content`. */
  event_name?: string;
  /** A `POINTS_BREAKDOWN_CATEGORY_TYPE`. */
  filter_group_name?: string;
  display_content?: Record<string, { title?: string; description?: string }>;
  metadata?: {
    ActivitySlug?: string;
    EndingPointBalance?: number;
    FromStoreUser?: string;
    ToStoreUser?: string;
    operation_response?: { Description?: string };
  };
}

/** A reward that the store has claimed and can receive with an order of products. */
export interface RedeemedReward extends CatalogueProductRecord {
  name?: ProductText;
  quantity?: number;
  rewardExpirationDate?: string | null;
}
