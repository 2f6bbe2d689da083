import type { SuggestedRecommendation } from './carts';
import type { LocalisedText, NumericText, RecordId } from './common';
import type {
  FixedPricingRecord,
  LayeredStatusRecord,
  PointsTerms,
  ProductPromotionRecord,
  PromotionFieldRecord,
} from './promotions';

// Units of the money fields of products, carts and orders. An "order unit" is the unit in which the
// store orders: a case, or a single piece if there are no cases. Quantities count order units.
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

export interface TaxEntry {
  type: string;
  /** "%" and "Percentage" are percents, any other text means an amount. */
  valueType: string;
  value: number;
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

export interface SaleUnit {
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
  /** Only gives the label of the contractual discount another colour. */
  adjustmentDiscount?: { percent?: number };
  promotionalDiscount?: { percent?: number; value?: number };
  /** Brazil's promotional discounts, each with its code. */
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
  /** The amount of a discount, not a price. */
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
  /** The name by language; empty if the service sends only one. */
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

  /** The product is ordered in multiples of this quantity. */
  unitMultiplier?: number;
  minimumOrderQuantity?: number;
  /** The quantity that a suggested order proposes. */
  suggestedUnits?: NumericText;
  /** The largest quantity that can be ordered; missing or 0 for no limit. */
  quantityAvailable?: number;
  /** Like `quantityAvailable`, for returns. */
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
  /** True when the product is sold out. `inStock` only counts for rewards. */
  outStock?: boolean;
  isPromotional?: boolean;
  isFavourite?: boolean;
  testID?: string;

  /** A redeemed reward that is carried as a cart line. */
  isRewardProduct?: boolean;
  rewardType?: string;
  rewardStatus?: string;
  rewardDiscountAmount?: NumericText | null;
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
  /** A further tax, which only the product service sends. */
  scheduleTax?: number;
  depositPrice?: number;
  depositsInfo?: DepositOrderLine[];
  listSellingPrice?: number;
  /** The same as in `discount`. */
  contractualDiscount?: { percent?: number; value?: number };
  discount?: ProductDiscountRecord;

  /** The same prices as in the `…Value` fields, formatted for screens or as numbers. */
  basePrice?: number | string;
  basePriceExternal?: number | string;
  listPrice?: number | string;
  listPriceExternal?: number | string;
  listPriceWithTax?: number | string;
  discountedBasePrice?: number | string;
  discountedBasePriceExternal?: number | string;
  netPrice?: number | string;
  netPriceExternal?: number | string;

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

/** The points that one line earns with its own quantity. */
export interface ProductPointsRecord extends PointsTerms {
  freeRewardPoints: number;
  promoId?: RecordId | null;
}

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
  /** The day of the next delivery. */
  nextVisitDate?: string;
  /** The latest time to order for that delivery; `cutoffTime` is its time of day. */
  cutoffDate?: string;
  cutoffTime?: string;
}

export interface CountedSubCategory extends SubCategoryRecord {
  productCount?: number;
}

export interface ProductCategoryRecord {
  /** Id of a category; where categories are routes or types, the route's id or the type's name. */
  categoryID: RecordId;
  categoryName?: ProductText | null;
  categoryImageUrl?: string | null;
  productCount?: number;
  subCategories: CountedSubCategory[];
}

/** A brand as the catalogue services list it. */
export interface BrandRecord {
  brandID: RecordId;
  brandName?: LocalisedText;
  brandImageUrl?: string;
}

/** A brand that was built from its products. */
export interface UserBrandRecord {
  brandId: string;
  brandName?: ProductText;
  brandImage?: string;
  products: CatalogueProductRecord[];
}

export interface ProductFilterItem {
  /** Id of the filter kind, as in the group. */
  parentId: number;
  id: string;
  title?: ProductText;
  imageUrl?: string;
  isSelected: boolean;
  hasProductsInStock: boolean;
  /** False if the filter can't be selected, because its products are sold out. */
  isInteractionEnable: boolean;
}

export interface ProductFilterGroup {
  filterTypeId: number;
  items: ProductFilterItem[];
}

/** The filters of each sub-category by its id; 0 has those of all products. */
export type SubCategoryFilterMap = Record<string, ProductFilterGroup[]>;

export interface HighlightedCategory {
  subCategoryId?: RecordId | null;
  name?: LocalisedText | null;
  imageUrl?: string | null;
}

export interface CatalogueMetadata {
  /** Address of the picture for all products. */
  allProducts?: string;
  snackImage?: string;
  beverageImage?: string;
  /** Types of the products that earn points, separated by commas. */
  productPointsEligibleCategory?: string;
  displayCategory?: DisplayCategories | null;
  highlightedDisplayCategories?: HighlightedCategory[] | null;
}

export interface FavouriteRecord {
  id: RecordId;
  displayRank?: number | null;
}

/**
 * A product of the backend-for-frontend, with its final price and the store's favourite and
 * recommendation data.
 */
export interface BffProduct extends ServerPricedProduct {
  favourite?: { displayRank?: number | null } | null;
  suggestedOrder?: SuggestedRecommendation | null;
}

export interface SuggestedSKU {
  id?: RecordId;
  /** The `productParentId` of products that can take its place. */
  parentId?: RecordId;
  routeTypeId?: RecordId;
  priority?: number;
}

export interface SuggestedSKURecord {
  skus: SuggestedSKU[];
  skuDesc?: ProductText;
}

/** Names of categories, each with the names of its sub-categories, in the order of display. */
export type DisplayCategories = Readonly<Record<string, readonly string[] | null>>;

export interface SubCategoryRecord {
  subCategoryId?: RecordId;
  subCategoryName?: ProductText | null;
  subCategoryImageUrl?: string;
}
