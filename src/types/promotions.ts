import type { LocalisedText, NumericText, RecordId } from './common';
import type { ContentItem } from './content';
import type { CatalogueProductRecord, ProductText } from './products';

/**
 * One named value of a promotion. Its position in the list determines its meaning, except in
 * layered types, which use the key.
 */
export interface PromotionFieldRecord {
  buy_qty?: NumericText;
  reward_qty?: NumericText;
  gift_product?: RecordId;
  giftProducts?: RecordId[];
  /** The most gifts; missing or 0 for no limit. */
  max_allowed_items?: NumericText;
  purchaseAmount?: NumericText;
  /** A percentage. */
  fixed_discount?: NumericText;
  /** True for a discount on online orders. Other truthy values don't count. */
  onlineDiscount?: boolean | string;
  amount?: NumericText;
  percent?: NumericText;
  percentageDiscount?: NumericText;
  point?: NumericText;
  /** How often `point` is granted at most; missing or 0 for no limit. */
  maxAllowPoint?: NumericText;
  /** True if the listed products count together. */
  multi_list?: boolean;
  /** True if the rule is for the whole cart. */
  withOutCondition?: boolean;
  [layeredKey: string]: unknown;
}

/** What a promotion with points grants. */
export interface PointsTerms {
  buyQty?: NumericText;
  /** Points for each `buyQty` units. */
  rewardPoints?: NumericText;
  /** How often `rewardPoints` are granted at most; 0 for no limit. */
  pointsMultiplier?: NumericText;
}

export interface PromotionActionRecord {
  /** A `PromotionType`. */
  type: string;
  fields?: PromotionFieldRecord[];
  message?: LocalisedText;
  title?: ProductText;
}

export interface PromotionConditionRecord {
  /** A `PromoConditionType`. */
  type: string;
  id?: RecordId;
  name?: RecordId;
  products?: RecordId[] | null;
  productsCombinationData?: { id: RecordId; quantity: NumericText }[];
}

export interface PromotionRuleRecord {
  id: RecordId;
  startDate?: string;
  endDate?: string;
  /** The promotion's actions, of which only the first one counts. */
  actions: PromotionActionRecord[];
  conditions?: PromotionConditionRecord[];
  routeTypeId?: RecordId | null;
  /**
   * True for a discount on every online order. The server doesn't say so: the app sets it when the
   * promotion's content has `hideBanner`.
   */
  isOnlineFixedPromo?: boolean;
  /** These three are sent with orders, see `PromotionKeysRecord`. */
  externalId?: RecordId;
  conditionsExternalId?: RecordId;
  benefits?: unknown;
  /** Products with this rule. Only set if the rule was created from them. */
  productIds?: RecordId[];
  /** Like the next three, a copy from the first action. Only set together with `productIds`. */
  type?: string;
  fields?: PromotionFieldRecord[];
  message?: LocalisedText;
  title?: ProductText;
}

/** The rules of the current store, in the server's order: the first match wins everywhere. */
export interface PromotionRulesRecord {
  promotions?: PromotionRuleRecord[];
  metadata?: { IsPromotionPurchaseAmountWithVAT?: boolean };
}

/** The gift of a rule, or true for types without one. */
export type PromotionGift = CatalogueProductRecord | CatalogueProductRecord[] | true;

/**
 * An active rule with one product that it applies to, or with null if it applies to the whole cart.
 */
export interface PromotionalProductRecord extends PromotionRuleRecord {
  productId: RecordId | null;
  freeProduct?: PromotionGift;
  /** Index of the rule's product list that contains the product. */
  conditionOrder?: number;
}

/** The price of one order unit after a percent discount. */
export interface DiscountedPriceRecord {
  price: number;
  discount: number;
  tax: number;
  discountPercent: number;
  unitPrice: number;
  ieps?: number;
  scheduleTax?: number;
}

export interface FixedPricingRecord extends DiscountedPriceRecord {
  /** See `PromotionRuleRecord`. */
  isOnlineFixedPromo?: boolean;
}

/** One step of a layered discount. */
export interface LayeredTierRecord extends DiscountedPriceRecord {
  /** Units needed for the tier, as sent with the rule. */
  qty: NumericText;
  /** Names of the `LayeredFieldKeys` for the tier's further condition. */
  conditionKey?: string;
  conditionProduct?: string;
  /** Index of the tier. Only set on the copy of a reached tier. */
  index?: number;
}

/** The tier that a cart reaches. Without one, the tier's fields are missing. */
export interface LayeredStatusRecord extends Partial<LayeredTierRecord> {
  /** The discount of the highest tier, or of the highest one in reach, and the units that it needs. */
  maxPercentage?: number;
  applicableQty?: NumericText;
  /** True while there is a higher tier to reach. */
  showBanner?: boolean;
}

/** The promotion of one type on a product, or an empty record. */
export interface ProductPromotionEntry {
  promo?: PromotionActionRecord;
  promoCondition?: PromotionConditionRecord[];
  freeProduct?: PromotionGift;
  promoId?: RecordId | null;
  layeredPricing?: LayeredTierRecord[];
  fixedPricing?: Partial<FixedPricingRecord>;
  fixedPercentDiscount?: NumericText;
  /** The rule's unchanged actions. */
  actions?: PromotionActionRecord[];
  startDate?: string;
  endDate?: string;
  externalId?: RecordId;
  conditionsExternalId?: RecordId;
  benefits?: unknown;
}

/** The order of the keys counts: an order line takes the first promotion code that it finds. */
export interface ProductPromotionRecord {
  buyXGetY?: ProductPromotionEntry;
  buyXGetYFromList?: ProductPromotionEntry;
  /** A discount from the first unit on; `fixedDiscount` needs a quantity. */
  fixed?: { value?: number; percent?: number; promoId?: RecordId | null };
  productCombGetY?: ProductPromotionEntry;
  productListDiscount?: ProductPromotionEntry;
  buyXAmountGetY?: ProductPromotionEntry;
  layered?: ProductPromotionEntry;
  fixedDiscount?: ProductPromotionEntry;
  onlineFixedDiscount?: ProductPromotionEntry;
  layeredCombination?: ProductPromotionEntry;
  bXgYPoints?: ProductPromotionEntry;
  /** Only the product service sends these four. */
  buyXFromListGetYDiscount?: ProductPromotionEntry;
  buyXAmountGetPercentageDiscount?: ProductPromotionEntry;
  buyXAndZGetPercentageDiscount?: ProductPromotionEntry;
  buyYGetCashDiscount?: ProductPromotionEntry & { cashPricing?: Partial<DiscountedPriceRecord> };
}

/** An entry of the promotion content, as far as rules are matched with it. */
export interface PromotionContentRecord {
  promotionID?: RecordId;
  /** True for a discount on every online order, for which no banner is shown. */
  hideBanner?: boolean;
  /** True for the selected promotion. Screens set it on their copies. */
  isPromotionActive?: boolean;
}

/** The gift that one line earns with its own quantity. */
export interface LineGiftRecord {
  product: CatalogueProductRecord;
  /** Order units of the gift. */
  freeProductQty: number;
  promoId?: RecordId | null;
  displayName?: ProductText;
}

/** The gift that several lines earn together. */
export interface FreeGoodsRecord {
  product: CatalogueProductRecord;
  /** Order units of the gift. */
  freeProductQty: number;
  isFreeProduct: true;
  promoId?: RecordId | null;
  /** The gift in base units. Missing for combinations of products. */
  freeProductUnitsCount?: number;
}

/** A gift that the store picked from a list. */
export interface SelectedFreeProductRecord {
  product: CatalogueProductRecord & { quantity?: number };
  promoId?: RecordId | null;
  /** Order units that the store picked. */
  freeProductQty: number;
}

/** A list of gifts to select from, with the current selection. */
export interface YListFreeGoodsRecord {
  freeProducts: FreeGoodsRecord[];
  selectedFreeProducts: SelectedFreeProductRecord[];
  selectedFreeProductsCount: number;
  /** Order units that the store may pick from the whole list, not the quantity of one gift. */
  freeProductQty: number;
  promoId?: RecordId | null;
  freeProductUnitsCount: number;
}

/** The discounts of the cart's promotions on one line, by type. */
export interface PromotionDiscountsRecord {
  layered: number;
  layeredCombination: number;
  fixedDiscount: number;
  fixedPercentDiscount: number;
  onlineFixedDiscount: number;
  onlineFixedPercentDiscount: number;
}

export interface PromotionKeysRecord {
  externalIds: RecordId[];
  conditionsExternalId: RecordId[];
  benefits: unknown[];
}

export interface LayeredPromotionConfig {
  showPromotionToast: boolean;
  promotionToastData?: {
    discountPercent?: number;
    maxPercentage?: number;
    differenceQty?: number;
    addedProductName?: string;
  };
}

export interface FixedPromotionConfig {
  showFixedPromotionToast: boolean;
  fixedPromotionPercentage: number;
  addedProductName: string;
}

export interface CashPromotionConfig {
  showCashPromotionToast: boolean;
  cashDiscount: number;
}

/** A content item that advertises a promotion. */
export interface PromotionContentEntry extends ContentItem {
  /** Id of the rule that the content advertises. */
  promotionID?: RecordId;
  StartDate?: string;
  EndDate?: string;
  RouteTypeId?: RecordId;
  /** A page and a tab, joined by "_". */
  landingPage?: string;
  /** True to hide the promotion on the home screen. */
  hidePromotion?: boolean;
  /** True for a discount on every online order, for which no banner is shown. */
  hideBanner?: boolean;
  displayOrder?: number | null;
  /** True for the selected promotion. Screens set it on their copies. */
  isPromotionActive?: boolean;

  /** The names that the backend-for-frontend uses. */
  promotionId?: RecordId;
  startDate?: string;
  endDate?: string;
  routeTypeId?: RecordId;
  displayOn?: string[];
}
