// The records for prices, carts and orders.
//
// Units of the money fields. An "order unit" is the unit in which the store orders: a case, or a
// single piece if there are no cases. Quantities count order units.
//
// - `price` of a product, as its service sends it: `basePrice` and flat adjustments are per BASE
//   unit, before discounts, without tax. On sites whose prices already include the conversion
//   multiplier, `basePrice` is per order unit.
// - Product fields ending in `Value`, `derivedTax`, `derivedIEPSTax`, `scheduleTax`,
//   `depositPrice`: per ORDER unit. `basePriceValue` and `listPriceValue` are before discounts and
//   without tax, the list price with surcharges. `discountedBasePriceValue` is after the
//   contractual and the code discounts, without tax. `netPriceValue` is the same, but with taxes on
//   sites that show prices with taxes. None of them includes cart promotions or the welcome
//   discount. Eco and sugar taxes that a site excludes from its total tax are part of all internal
//   prices; the external warehouse charges them separately, so only `netPriceValueExternal`
//   includes them.
// - `DiscountedPriceRecord`: per order unit, `unitPrice` per base unit. `price` is the price after
//   the promotion, with taxes on sites that show them; the welcome discount only reduces its `tax`.
// - `PricedLineRecord`: per LINE, for the whole quantity. `subTotal` is before all discounts and
//   without tax; discounts are positive amounts; `derivedNetPrice` is the price of the line after
//   all of them, with taxes on sites that show them. `finalPrice` is the price that the store pays
//   at the warehouse that delivers the line, including taxes: totals and orders add up this field.
//   Deposits are separate, in `depositTotal`.
// - Summaries and order requests: per cart, or per side of a split cart.
//
// Nothing is rounded before the end, except on sites that round each line.

import type { LocalisedText } from '#/state/global/types';
import type { StoreRecord } from '#/state/store/types';

/**
 * An id as its service sends it. Ids of one service are compared as they are, those of different
 * services as strings.
 */
export type RecordId = string | number;

/** A number that some services send as text, such as those of promotion rules. */
export type NumericText = number | string;

// Products

export interface TaxEntry {
  type: string;
  /** "%" and "Percentage" are percents, anything else is an amount. */
  valueType: string;
  value: number;
}

export interface TaxResult {
  value: number;
  percent: number;
}

export interface PriceAdjustment {
  id?: RecordId;
  /** Discount or surcharge code, such as "ZD44". */
  type?: string;
  /** Negative for a discount. A percent or an amount per base unit, as `unit` says. */
  rate?: number;
  unit?: string;
  /** Lower ones are applied first. */
  priority?: number;
}

interface SaleUnit {
  name?: string;
  code?: string;
  /** Base units in one sale unit. */
  conversionMultiplierToBase?: number;
}

export interface ProductPriceRecord {
  basePrice?: number;
  baseUOM?: string;
  adjustments?: PriceAdjustment[];
  tax?: TaxEntry[];
  /** The first one is the unit that the store orders in. */
  saleUoms?: SaleUnit[];
  /** Returnable containers: `depositId` is the `externalId` of a deposit product. */
  depositsData?: { depositId: RecordId; ratio?: number | null }[];
  depositPrice?: number;
  /** Maximum number of these containers that the store may return. */
  depositQuantity?: number;
}

export interface WelcomeDiscountRecord {
  percent: number;
  promoId: RecordId | null;
  value?: number;
}

export interface ProductDiscountRecord {
  contractualDiscount?: { percent?: number; value?: number };
  adjustmentDiscount?: { percent?: number };
  promotionalDiscount?: { percent?: number; value?: number };
  promotionalDiscounts?: { discountTypeCode: string; percent: number }[];
  welcomeDiscount?: Partial<WelcomeDiscountRecord>;
  discountDetails?: { type: string; rate: number }[];
  /** The promotions that apply to the product, by type. */
  promotion?: ProductPromotionRecord;
  fixedDiscount?: {
    fixedDiscountPricing?: Partial<FixedPricingRecord>;
    promoFields?: PromotionFieldRecord[];
  };
}

/** A deposit as an order line, for one order unit of the product that it belongs to. */
export interface DepositOrderLine {
  id: RecordId;
  externalId?: RecordId;
  categoryId?: RecordId;
  isPromotional: false;
  saleUoms: SaleUomsRecord;
  conversionMulitplierToBase: number;
  quantity: number;
  basePrice: number;
  subTotal: number;
  finalPrice: number;
  tax: number;
  discountedPrice: 0;
  depositPrice: 0;
  isReturnItem: false;
  discounts: [];
  sugarLevy: 0;
  idAgreement: '';
  depositTypeAFH: true;
}

export interface SaleUomsRecord {
  saleUomsName: string | null;
  saleUomsCode: string | null;
}

/** A text by language; some services send it in the store's language alone. */
export type ProductText = LocalisedText | string;

/** One product of the catalogue, as carts, prices and screens read it. */
export interface CatalogueProductRecord {
  id: RecordId;
  /** Products with the same parent are variants of one product. */
  productParentId?: RecordId;
  externalId?: RecordId;
  displayName?: ProductText;
  displayNameObj?: LocalisedText;
  displaySize?: ProductText;
  displaySizeObj?: LocalisedText;
  shortDescription?: ProductText;
  longDescription?: ProductText;
  imageUrl?: string;
  details?: { imageUrl?: string; size?: string; sizeId?: number; package?: ProductText };

  category?: ProductText;
  categoryId?: RecordId;
  categoryImageUrl?: string;
  /** Snacks or beverages, compared in lower case. */
  categoryType?: string;
  subCategory?: ProductText;
  subCategoryId?: RecordId;
  subCategoryImageUrl?: string;
  alternateSubCategories?: { subCategoryId: RecordId }[];
  brand?: ProductText;
  brandId?: RecordId;
  brandImageUrl?: string;
  subBrand?: ProductText;
  subBrandId?: RecordId;
  subBrandImageUrl?: string;
  productSize?: RecordId;
  productContainer?: RecordId;
  productLine?: RecordId;
  productGroup?: RecordId;
  routeTypeId?: RecordId;
  productType?: string;
  displayOrder?: number | null;

  unitMultiplier?: number;
  minimumOrderQuantity?: number;
  /** The quantity that a suggested order proposes. */
  suggestedUnits?: NumericText;
  quantityAvailable?: number;
  returnMaximumQuantity?: number;
  /** Base units in one order unit. */
  conversionMultiplierToBase?: number;
  /** Weight of one order unit in layered discounts. */
  campaignMultiplier?: number;
  saleUomsName?: string;
  saleUomsCode?: string;
  /** Sale unit of a deposit product, in addition to the list in `price`. */
  saleUoms?: { name?: string; code?: string };
  inStock?: boolean;
  outStock?: boolean;
  isPromotional?: boolean;
  isFavourite?: boolean;
  testID?: string;

  /** A redeemed reward that is carried as a cart line. */
  isRewardProduct?: boolean;
  rewardType?: string;
  rewardStatus?: string;
  rewardDiscountAmount?: number | string | null;
  orderNumber?: string;

  price?: ProductPriceRecord;
  basePriceValue?: number;
  basePriceValueExternal?: number;
  listPriceValue?: number;
  listPriceValueExternal?: number;
  listPriceValueWithTaxValue?: number;
  discountedBasePriceValue?: number;
  discountedBasePriceValueExternal?: number;
  netPriceValue?: number;
  netPriceValueExternal?: number;
  /** Percent of the site's main tax. */
  VAT?: number;
  tax?: TaxEntry[];
  derivedTax?: number;
  derivedIEPSTax?: number;
  scheduleTax?: number;
  depositPrice?: number;
  depositsInfo?: DepositOrderLine[];
  listSellingPrice?: number;
  contractualDiscount?: { percent?: number; value?: number };
  discount?: ProductDiscountRecord;

  /** The same prices as in the `…Value` fields, formatted for screens or as numbers. */
  basePrice?: NumericText;
  basePriceExternal?: NumericText;
  listPrice?: NumericText;
  listPriceExternal?: NumericText;
  listPriceWithTax?: NumericText;
  discountedBasePrice?: NumericText;
  discountedBasePriceExternal?: NumericText;
  netPrice?: NumericText;
  netPriceExternal?: NumericText;

  /** The same product with its prices for returns. */
  returnProduct?: CatalogueProductRecord;
  /** The result of the product's layered and fixed promotions in the current cart. */
  layeredPrice?: Partial<LayeredStatusRecord>;
  fixedDiscountPrice?: Partial<FixedPricingRecord> | null;
}

/** A product as the product service sends it with its prices set. */
export interface ServerPricedProduct
  extends Omit<CatalogueProductRecord, 'scheduleTax' | 'returnProduct'> {
  scheduleTax?: { value?: number } | null;
  returnProduct?: ServerPricedProduct | null;
}

// Promotion rules

/**
 * One named value of a promotion. Its position in the list determines its meaning, except in
 * layered types, which use the key.
 */
export interface PromotionFieldRecord {
  buy_qty?: NumericText;
  reward_qty?: NumericText;
  gift_product?: RecordId;
  giftProducts?: RecordId[];
  max_allowed_items?: NumericText;
  purchaseAmount?: NumericText;
  fixed_discount?: NumericText;
  /** True for a discount on online orders. Other truthy values don't count. */
  onlineDiscount?: boolean | string;
  amount?: NumericText;
  percent?: NumericText;
  percentageDiscount?: NumericText;
  point?: NumericText;
  maxAllowPoint?: NumericText;
  multi_list?: boolean;
  withOutCondition?: boolean;
  [layeredKey: string]: unknown;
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
  products?: RecordId[];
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
  /** True if the content hides the promotion's banner. The app sets it. */
  isOnlineFixedPromo?: boolean;
  externalId?: RecordId;
  conditionsExternalId?: RecordId;
  benefits?: unknown;
  /** Products with this rule. Only set if the rule was created from them. */
  productIds?: RecordId[];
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
  maxPercentage?: number;
  applicableQty?: NumericText;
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
  hideBanner?: boolean;
  /** True for the selected promotion. Screens set it on their copies. */
  isPromotionActive?: boolean;
}

// Gifts and points

/** The gift that one line earns with its own quantity. */
export interface LineGiftRecord {
  product: CatalogueProductRecord;
  freeProductQty: number;
  promoId?: RecordId | null;
  displayName?: ProductText;
}

/** The gift that several lines earn together. */
export interface FreeGoodsRecord {
  product: CatalogueProductRecord;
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
  freeProductQty: number;
}

/** A list of gifts to select from, with the current selection. */
export interface YListFreeGoodsRecord {
  freeProducts: FreeGoodsRecord[];
  selectedFreeProducts: SelectedFreeProductRecord[];
  selectedFreeProductsCount: number;
  /** The number of gifts that the store may select. */
  freeProductQty: number;
  promoId?: RecordId | null;
  freeProductUnitsCount: number;
}

export interface ProductPointsRecord {
  freeRewardPoints: number;
  promoId?: RecordId | null;
  buyQty?: NumericText;
  rewardPoints?: NumericText;
  pointsMultiplier?: NumericText;
}

export interface CartPointsRecord {
  productIds: RecordId[];
  promoRewardPoints: number;
  promoId?: RecordId | null;
  buyQty?: NumericText;
  rewardPoints?: NumericText;
  pointsMultiplier?: NumericText;
}

// Warehouses

/** The warehouses that serve a store, and whether a cart may go out as two orders. */
export interface SplitRuleRecord {
  /** A `SplitType`. */
  type?: string;
  /** "Y" lets a cart be split. */
  split?: string;
  /** The cart is split from this many units of beverages. */
  hasMoreThanBeverage?: NumericText | null;
  internalWareHouseId?: RecordId | null;
  externalWareHouseId?: RecordId | null;
  splitDecisionObjId?: RecordId;
  isSplit?: boolean;
  postalCode?: string | null;
}

export interface SplitOrderDetailsRecord {
  /** Lines of the internal order; all lines when the cart is not split. */
  foods: CartLineRecord[];
  beverages: CartLineRecord[] | null;
  isSplit: boolean;
  isExternal: boolean;
  externalBeveragesQuantityCount?: number | null;
  hasMoreThanBeverage: boolean;
}

// Carts

export interface CartLineRecord {
  /** The product's id. */
  id: RecordId;
  item?: CatalogueProductRecord | null;
  quantity: number;
  isDepositInfoRack?: boolean;
  isReturn?: boolean;
  isSuggestedSKUCarousel?: boolean;
  /** The line's id in the cart that the server keeps. */
  itemId?: RecordId;
  displayRank?: number | null;
  /** The fields below are calculated when the cart is evaluated. */
  gift?: LineGiftRecord | null;
  freeReward?: ProductPointsRecord | null;
  productUnitsCount?: number;
  freeProductQuantity?: number;
  freeProductUnitsCount?: number;
  promoRewardPoints?: number;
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

/** The amounts of one line; see the top of this file. */
export interface LineAmountsRecord {
  subTotal: number;
  subTotalExternal: number;
  contractualDiscount: number;
  contractualDiscountExternal: number;
  roundedContractualDiscount: number;
  promotionalDiscount: number;
  promotionalDiscountExternal: number;
  roundedPromotionalDiscount: number;
  welcomeDiscountAmount: number;
  welcomeDiscountAmountExternal: number;
  tax: number;
  taxExternal: number;
  iepsTax: number;
  iepsTaxExternal: number;
  /** Eco and sugar taxes that the external warehouse charges separately. */
  intermediateExternalTax: number;
  /** Part of `subTotal`. */
  sugarLevy: number;
  scheduleTax: number;
  depositTotal: number;
  derivedNetPrice: number;
  derivedNetPriceExternal: number;
  /** The price after all discounts except the contractual one, without tax. */
  derivedPriceWithSubTotal: number;
  /** All taxes of the line. */
  derivedTax: number;
}

export interface PromotionKeysRecord {
  externalIds: RecordId[];
  conditionsExternalId: RecordId[];
  benefits: unknown[];
}

export interface PricedLineRecord extends CartLineRecord, LineAmountsRecord {
  product: CatalogueProductRecord;
  freeProduct?: LineGiftRecord | null;
  /** The promotion that granted `freeProduct`. */
  promoId?: RecordId | null;
  derivedPromoDiscount: PromotionDiscountsRecord;
  /** The line's share of the cash-discount promotions. */
  cashDiscount: number;
  /** The value of `freeProduct`. */
  freeProductAmount: number;
  /** True if the external warehouse delivers the line, so that its amounts count. */
  isExternal: boolean;
  /** The price that the store pays for the line, with all discounts and taxes, without deposits. */
  finalPrice: number;
  /** Keys of the line's promotions. Only some sites send them with the order. */
  promotionKeys?: PromotionKeysRecord;
}

interface PromoPointsGroup {
  products: RecordId[];
  points: number;
  buyQty: NumericText;
  rewardPoints: NumericText;
  pointsMultiplier: NumericText;
}

export interface CashDiscountGroup {
  products: RecordId[];
  totalCashDiscount: number;
  buyQty: NumericText;
  cashDiscountApplicable: number;
  promoId: RecordId | null;
}

export interface PricedCartRecord {
  cartproducts: PricedLineRecord[];
  freeProducts: FreeGoodsRecord[];
  freeProductsFromYList: YListFreeGoodsRecord[];
  selectedFreeProductsFromYList: SelectedFreeProductRecord[];
  freePromoIdsFromYList: RecordId[];
  promoIds: RecordId[];
  productsWithPromoPoints: PromoPointsGroup[];
  productsWithCashDiscount: CashDiscountGroup[];
}

/** A summary for the basket or the checkout. */
export interface BasketSummaryRecord {
  subTotal: number | null;
  depositTotal: number | null;
  totalTax: number | null;
  iepsTax: number | null;
  totalSave: number;
  finalAmount: number;
  isFixedOnlineDiscountApplied: boolean;
  fixedDiscountInPercent: number;
  returnAmount: number;
  foodsFinalAmount: number;
  beveragesFinalAmount: number;
  netAmount: number | null;
  totalPromotionalDiscount: number | null;
  totalVoucherDiscount: number | null;
  totalFreeTrevaloProducts: number | null;
  contractualDiscount: number | null;
  sugarLevy?: number;
  taxAmount?: number;
  isOnlineDiscountApplied: boolean;
  onlineDiscountInPercent: number;
  scheduleTax?: number;
  returnDepositTotal?: number;
  productDepositTotal?: number;
}

export interface SummaryPair {
  basketSummary: BasketSummaryRecord;
  checkoutSummary: BasketSummaryRecord;
}

// The state of the product cart

/** A product category, which has its own delivery route. */
export interface CategoryConfigurationRecord {
  routeTypeId: RecordId;
  siteId?: RecordId;
  locationId?: RecordId;
  routeId?: RecordId;
  title?: LocalisedText;
  shortTitle?: LocalisedText;
  thumbnail?: LocalisedText | string;
  image?: string;
  gallery?: unknown[];
  minimumOrderAmount?: number;
  nextVisitDate?: string;
  cutoffDate?: string;
  cutoffTime?: string;
}

/** The stored cart of one category. */
export interface PersistedCartRecord {
  /** The server's id of the cart. Empty until the server has created it. */
  cartId?: RecordId;
  productsData: CartLineRecord[];
  productsCount: number;
  category: Partial<CategoryConfigurationRecord>;
  finalAmount?: number;
  /** True until the server has confirmed the last change. */
  isUpdatePending: boolean;
  /**
   * Counts the changes since the cart was created. Used to recognise a response that is older than
   * the newest change, also if that change started a new cart.
   */
  changeCount?: number;
}

/** A cart in the server's format. */
export interface ServerCartRecord {
  cartId?: RecordId;
  /** Route type of the cart. */
  category?: RecordId;
  updatedAt?: string;
  items?: { itemId?: RecordId; productId: RecordId; quantity: number; isOutOfStock?: boolean }[];
}

/** One recommendation of the suggested-order service. */
export interface SuggestedRecommendation {
  productId: RecordId;
  suggestedUnits?: NumericText;
  displayRank?: number;
  herosFlag?: boolean | string;
  Explanation?: string;
  batchId?: RecordId;
  NRouteType?: RecordId;
  CIDRoute?: RecordId;
  DSchedStartTime?: string;
}

/** One recommendation of the smart-order service. */
export interface SmartRecommendation {
  ProductID: RecordId;
  SuggestedUnits?: NumericText;
  DisplayRank?: number;
  HerosFlag?: boolean | string;
  Explanation?: string;
  /** The shown price without its decimal separator, for requests to the service. */
  Price?: number;
}

export interface SmartOrderRecord {
  products?: SmartRecommendation[];
  [field: string]: unknown;
}

export interface OrderableLine {
  id: RecordId;
  product: CatalogueProductRecord;
  quantity: number;
  displayRank?: number;
}

export interface SuggestedOrderLine extends OrderableLine {
  herosFlag?: boolean | string;
  explanation: string;
}

export interface CartFeatureFlags {
  totalPriceDecimalPlaces?: number;
  excludeConversionMultiplier?: boolean;
  showFrequentlyBoughtSection?: boolean;
  suggestedSKUTryThisCarrouselProductsLimit?: number;
  cartTotalByDerivedNetPrice?: boolean;
  freeGoodRewardFlag?: boolean;
}

/**
 * Data of other slices that every cart action includes, because reducers can only read their own
 * slice.
 */
export interface PricingSnapshot {
  /** Time of the snapshot, in milliseconds. */
  takenAt?: number;
  siteId?: number;
  promotionRules?: PromotionRulesRecord;
  allPromotionalProducts?: (PromotionalProductRecord | CatalogueProductRecord)[];
  welcomeDiscount?: WelcomeDiscountRecord | null;
  products?: CatalogueProductRecord[];
  featureFlags?: CartFeatureFlags;
  allSuggestedRecommendations?: SuggestedRecommendation[];
  splitRule?: SplitRuleRecord | null;
  promoList?: PromotionRuleRecord[];
  freeProductsFromYList?: YListFreeGoodsRecord[];
}

/** The last snapshot, with the data that the cart derives from it. */
export interface CartExtraData extends PricingSnapshot {
  formattedProducts?: CatalogueProductRecord[];
  /** The gifts of a restored cart, until the catalogue is loaded. */
  restoredGifts?: CatalogueProductRecord[];
  productsChunks?: (CatalogueProductRecord | null | undefined)[][];
  frequentlyBoughtProducts?: SuggestedOrderLine[];
  frequentlyBoughtProductsChunks?: CatalogueProductRecord[][];
  location?: Record<string, unknown>;
  isProductBff?: boolean;
  suggestedOrder?: SuggestedOrderLine[];
  soWithQuantity?: SuggestedOrderLine[];
  soTotalQuantity?: number;
  soFinalAmount?: number;
  smartOrder?: { cafOrder?: SmartOrderRecord };
  rewardCartProducts?: CatalogueProductRecord[];
  routeTypeId?: RecordId;
  dealIds?: { promoId: RecordId; dealId: RecordId }[];
}

interface LayeredPromotionConfig {
  showPromotionToast: boolean;
  layeredPercentage?: number;
  layeredCombPercentage: number;
  promotionToastData?: {
    discountPercent?: number;
    maxPercentage?: number;
    differenceQty?: number;
    addedProductName?: string;
  };
}

interface FixedPromotionConfig {
  showFixedPromotionToast: boolean;
  fixedPromotionPercentage: number;
  addedProductName: string;
}

interface CashPromotionConfig {
  showCashPromotionToast: boolean;
  cashDiscount: number;
  cashDiscountPromoIds: (RecordId | null)[];
}

/** Toasts and pop-ups that the cart requests. Each is reset after it was shown. */
export interface CartConfig {
  /** Asks the user whether to start a new cart with these lines of another category. */
  alreadyInCart?: { show: boolean; lines?: Pick<CartLineRecord, 'id' | 'item' | 'quantity'>[] };
  productAlreadyAdded?: boolean;
  layeredPromotion?: LayeredPromotionConfig;
  fixedPromotion?: FixedPromotionConfig;
  cashPromotion?: CashPromotionConfig;
  allProductsPromotion?: { showPromotionToast: boolean };
  showFreeProductToast?: boolean;
  showPromotionPointToast?: boolean;
  showRemoveRewardProductToast?: boolean;
  hasFreeRewardRemoved?: boolean;
}

interface CartLoadingMarks {
  formattedProductsLoaded?: boolean;
  allPromotionalProductsLoaded?: boolean;
  shouldPromotionalProductsLoaded?: boolean;
  splitRulesLoaded?: boolean;
  soProcessed?: boolean;
  soProcessedBev?: boolean;
}

/** The cart of the current category, with the saved carts of the others. Persisted. */
export interface ProductCartState {
  productsData: CartLineRecord[];
  cartType: string | null;
  selectedCategoryType?: string;
  cartProducts: PricedCartRecord;
  foodsProducts?: PricedCartRecord;
  beveragesProducts?: PricedCartRecord;
  returnableProducts: PricedCartRecord;
  summaryDataValues?: SummaryPair;
  foodSummaryDataValue?: SummaryPair;
  beverageSummaryDataValue?: SummaryPair;
  productsCount: number;
  /** `productsCount` in base units. */
  productUnitsCount: number;
  freeProductsCount: number;
  totalFreeProducts: number;
  totalFreeProductsQuantity: number;
  freeBeverageProductsCount: number;
  freeProductNameForToast: string;
  /** Time of the last calculation, in milliseconds. */
  expirationDate: number | null;
  splitOrderDetails: SplitOrderDetailsRecord | null;
  depositData: CartLineRecord[] | null;
  depositCount: number;
  productReturns: CartLineRecord[] | null;
  productReturnsCount: number;
  orderNote: string | null;
  promoRewardPoints: number;
  /** Rewards whose product is also given for free. */
  rewardCartProductSameAsPromoProduct: PricedLineRecord[];
  config: CartConfig;
  extraData: CartExtraData;
  dataLoaded: CartLoadingMarks;
  /** The carts of the categories by route type id. */
  persistedCartData: Record<string, PersistedCartRecord>;
  persistCartAllData?: ServerCartRecord[];
  /**
   * The server's ids of carts that it might still have although they were emptied here, and of
   * carts that are being sent for the first time. An id is empty until it is known.
   */
  emptiedCarts: Record<string, RecordId>;
  allCartProductsCount: number;
  latestChangeCategory?: RecordId;
  cartId: RecordId;
  locationId?: RecordId;
  isSoProductsAlreadyInBasket: boolean;
  internalMOValue?: { amount?: number; unit?: number };
  externalMOValue?: { amount?: number; unit?: number };
}

/** The content of a cart action. */
export interface CartActionRecord<Payload> {
  payload: Payload;
  extraData?: PricingSnapshot;
  siteId?: number;
}

// Orders

export interface BillingAddress {
  city?: string;
  countryCode?: string;
  customerName?: string;
  email?: string;
  externalId?: string;
  phone?: string;
}

/** One line of an order. Its fields depend on its type. */
export interface OrderLineRecord {
  id: RecordId;
  externalId?: RecordId;
  categoryId?: RecordId;
  isPromotional: boolean;
  promotionCode?: RecordId;
  /** An `OrderLineTypeCode`. */
  orderLineTypeCode?: string;
  displayName?: LocalisedText;
  displaySize?: LocalisedText;
  baseUOM?: string;
  saleUoms?: SaleUomsRecord | null;
  conversionMulitplierToBase?: number;
  quantity: number;
  basePrice?: NumericText;
  subTotal?: number;
  tax?: number;
  discountedPrice?: number;
  finalPrice?: number;
  sugarLevy?: number;
  depositPrice?: number;
  isReturnItem?: boolean;
  depositTypeAFH?: boolean;
  cashDiscount?: number;
  dealId?: RecordId | null;
  discounts?: unknown[];
  promotionKeys?: PromotionKeysRecord;
}

/** The order for one of the warehouses. The last fields are added by the checkout. */
export interface PlaceOrderRequestRecord {
  orderType: 'ZOR';
  /** A day "YYYY-MM-DD" in UTC, or the device's time in seconds. */
  orderDate: string | number;
  subtotal: number;
  productDiscounts: number;
  totalTax: number;
  totalPrice: number;
  billingAddress: BillingAddress;
  browserCart: true;
  cartItems: OrderLineRecord[];
  estimatedDeliveryDate?: string | null;
  /** A `WareHousesType`. */
  splitType?: string;
  promotionCode?: RecordId[];
  estimatedPoints?: number | null;
  productsWithPromoPoints?: PromoPointsGroup[];
  shipToCustomerId: string | null;
  billToCustomerId: string | null;
  soldToCustomerId: string | null;
  alternateSoldToCustomerId: string | null;
  rewardItems: { itemId: string; orderNumber?: string }[];
  busModel: string | null;
  salesOrg: string | null;

  paymentType?: string;
  customerRemarksText?: string;
  useNetAmount?: true;
  customerGtmId?: string;
  routeTypeId?: RecordId | null;
  orderId?: RecordId;
  cartId?: RecordId;
  /** Fields of a card payment, of a voucher and of the delivery route. */
  [submissionField: string]: unknown;
}

/** The input for an order request. */
export interface PlaceOrderParameters {
  products: PricedCartRecord;
  customer?: { fullName?: string; userId?: string; externalId?: string; phone?: string } | null;
  currentStore?: StoreRecord | null;
  deliveryEstimateDeliveryDate?: string | null;
  splitType?: string;
  promotionCode?: RecordId[];
  estimatedPoints?: number | null;
  totalDecimalPlaces?: number;
  IncludeContractualDiscountInSubTotal?: boolean;
  deposits?: CartLineRecord[] | null;
  returnableProducts?: PricedCartRecord;
  isBeverageCart?: boolean;
  productsWithPromoPoints?: PromoPointsGroup[];
  sendRewardProductAsCartProduct?: boolean;
  voucherDiscountData?: { voucherFlatDiscount?: { discountAmount?: number } } | null;
  dealIds?: { promoId: RecordId; dealId: RecordId }[];
}

// Reward orders

/** One reward of the bag. The last five fields are worked out when cash tops up the points. */
export interface RewardLineRecord {
  id: RecordId;
  rewardId?: RecordId;
  productId?: RecordId;
  quantity: number;
  /** Points for one piece, as for `value`. */
  points: number;
  value?: number;
  taxRate?: number;
  rewardType?: string;
  rewardCode?: string;
  title?: ProductText;
  shortDescription?: ProductText;
  thumbnailImage?: string | string[];
  isDepositProduct?: boolean;
  isLoyalty?: boolean;
  isEngagement?: boolean;
  totalPointDisplay?: string;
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

interface RewardOrderRecord {
  orderType: string;
  orderDate: string | number;
  totalPoints: number;
  browserCart: true;
  cartItems: RewardCartItem[];
  rewardPointConfigType: string | null;
  vendorId?: RecordId;
  beneficiary?: object;
  soldTo?: object;
  termsAccepted?: object;
  /** The server uses this spelling. */
  isResereved?: true;
  pointDeduction?: number;
  /** Amount with two decimals. */
  topUpPaymentAmount?: string;
}

/** The server expects a reward order as a list with one entry. */
export type RewardOrderRequest = [RewardOrderRecord];
