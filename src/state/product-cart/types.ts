import type { CartProductsAndSummary } from '#/domain/pricing/cart/cart-summary';
import type { SubCategoryRecord } from '#/domain/pricing/category-order';
import type {
  CartConfig,
  CartFeatureFlags,
  CartLineRecord,
  CartPointsRecord,
  CatalogueProductRecord,
  CategoryConfigurationRecord,
  FreeGoodsRecord,
  PersistedCartRecord,
  ProductCartState,
  PromotionRuleRecord,
  RecordId,
  SelectedFreeProductRecord,
  ServerCartRecord,
  SplitOrderDetailsRecord,
} from '#/domain/pricing/types';
import type { Version } from '../global/types';
import type {
  CatalogueMetadata,
  ProductCategoryRecord,
  SubCategoryFilterMap,
} from '../product/types';

/** The carts of one store by category, and what the server has of them. */
export type StoreCarts = Pick<
  ProductCartState,
  'emptiedCarts' | 'persistCartAllData' | 'persistedCartData'
>;

/** The saved state of the cart. */
export interface CartState extends ProductCartState {
  /** The store whose cart this is. */
  storeId?: string;
  /** By store: changes that the server had not heard of when the user went to another store. */
  leftCarts: Record<string, StoreCarts>;
  /** Nobody may send this cart any more until its store is entered again. */
  isSignedOut?: boolean;
}

/** What an action says about the carts that are kept by category. */
export interface CategoryCartOptions {
  /** Whether each category has a cart of its own, which the server keeps too. */
  isBffMultipleCartPersist?: boolean;
  categoriesLoadedFromAPI?: CategoryConfigurationRecord[];
}

/** A line with the quantity that it is to have. */
export interface LineChange {
  id: RecordId;
  /** The product; without it that of the cart's line counts. */
  item?: CatalogueProductRecord | null;
  quantity?: number;
  isDepositInfoRack?: boolean;
  isReturn?: boolean;
  isSuggestedSKUCarousel?: boolean;
  /** Asks the user before products of another type come into the cart. */
  alreadyInCartEnable?: boolean;
}

export interface CartUpdateRequest extends Partial<LineChange>, CategoryCartOptions {
  /** The line starts the cart again. */
  newOrder?: boolean;
  isMultipleItems?: boolean;
  /** Several changes, made one after the other. */
  items?: LineChange[];
  siteId?: number;
  isNewDesignEnabled?: boolean;
  currentLanguageCode?: string;
}

export interface PromotionalCartRequest extends CategoryCartOptions {
  promotionalProducts: (CatalogueProductRecord & { quantity: number })[];
  isFixedPercentDiscount?: boolean;
  isNewDesignEnabled?: boolean;
  currentLanguageCode?: string;
}

export interface DepositCartRequest extends LineChange {
  isBffMultipleCartPersist?: boolean;
}

/** A line of an earlier, a suggested or a stored order. */
export interface OrderedLine {
  id: RecordId;
  product?: CatalogueProductRecord | null;
  item?: CatalogueProductRecord | null;
  quantity: number;
  displayRank?: number | null;
  itemId?: RecordId;
}

export interface PreviousOrderRequest extends CategoryCartOptions {
  products: readonly OrderedLine[];
  /** The lines take the place of those in the cart. */
  newOrder?: boolean;
  enableSort?: boolean;
  isSoProductsAlreadyInBasket?: boolean;
  featureFlags?: CartFeatureFlags & { isBffMultipleCartPersist?: boolean };
  /** Route type whose lines stay; all others go. */
  routeTypeId?: RecordId;
}

export interface PersistedOrderRequest extends CategoryCartOptions, Partial<PersistedCartRecord> {
  isSoProductsAlreadyInBasket?: boolean;
  newOrder?: boolean;
}

export interface FormattedProductsRequest extends CategoryCartOptions {
  products?: CatalogueProductRecord[];
  location?: Record<string, unknown>;
  siteId?: number | string;
  featureFlags?: CartFeatureFlags;
  promoList?: PromotionRuleRecord[];
  /** The products came with their prices. */
  isProductBff?: boolean;
  /** The store takes part in the programme, but orders elsewhere. */
  isCE?: boolean;
  isWeb?: boolean;
  /** Metadata for the product slice, which answers the same action. */
  metadata?: CatalogueMetadata;
  versionToStale?: Version;
  isSnacksAndBeverages?: boolean;
  filters?: SubCategoryFilterMap;
  subCategoryData?: SubCategoryRecord[];
  ProductCatalog_UseCategoriesAPI?: boolean;
  matchedSubCategories?: SubCategoryRecord[];
  categoryData?: ProductCategoryRecord[];
}

export interface PickedGiftsRequest {
  selectedFreeProducts?: SelectedFreeProductRecord[];
  /** The promotion that the gifts are picked for. Without it the first of them tells. */
  promoId?: RecordId | null;
}

export interface ServerCartsResponse extends CategoryCartOptions {
  persistCartAllData: ServerCartRecord[];
}

export interface PushedCart {
  /** The store of the cart; without it the current one. */
  storeId?: string;
  /** The server's id of the cart. */
  cartId?: RecordId;
  /** The category, by its route type. */
  latestChangeCategory: RecordId;
  /** The cart's count of changes when it was sent. */
  changeCount: number;
}

/** The lines of a cart with all that their promotions and warehouses make of them. */
export interface EvaluatedLines {
  cartItems: CartLineRecord[];
  /** Ordered units in stock, and all gifts. */
  count: number;
  totalFreeProducts: number;
  /** What the last change has brought in gifts; negative for a loss. */
  freeProductsCount: number;
  /** Number of base units, gifts included. */
  productUnitsCount: number;
  expirationDate: number | null;
  splitOrderDetails: SplitOrderDetailsRecord;
  freeBeverageProductsCount: number;
  formattedProducts: CatalogueProductRecord[];
  promoRewardPoints: number;
  /** Whether claimed rewards had to leave for gifts. */
  hasFreeRewardRemoved: boolean;
  /** Whether gifts had to leave for claimed rewards. */
  hasFreeProductRemoved: boolean;
  freeProductNameForToast: string;
  freeProducts: FreeGoodsRecord[];
  freeRewards: CartPointsRecord[];
}

/** An evaluated cart with its prices. */
export interface CartDataRecord extends EvaluatedLines, CartProductsAndSummary {
  productsCount: number;
  depositData: CartLineRecord[] | null;
  depositCount: number;
  config?: CartConfig;
}
