import type {
  CatalogueProductRecord,
  PromotionalProductRecord,
  PromotionRuleRecord,
  PromotionRulesRecord,
  RecordId,
  WelcomeDiscountRecord,
} from '#/domain/pricing/types';
import type { ContentItem } from '../global/types';
import type { ProductFilterGroup, SubCategoryFilterMap } from '../product/types';

/** A piece of content that advertises a promotion. */
export interface PromotionContentEntry extends ContentItem {
  /** Id of the rule that the content advertises. */
  promotionID?: RecordId;
  StartDate?: string;
  EndDate?: string;
  RouteTypeId?: RecordId;
  /** A page and a tab, joined by "_". */
  landingPage?: string;
  /** Whether the promotion is left out of the home screen. */
  hidePromotion?: boolean;
  /** The promotion is a discount of online orders. */
  hideBanner?: boolean;
  displayOrder?: number | null;
  /** Whether this promotion is the chosen one. Screens set it on their copies. */
  isPromotionActive?: boolean;

  /** The backend-for-frontend has names of its own. */
  promotionId?: RecordId;
  startDate?: string;
  endDate?: string;
  routeTypeId?: RecordId;
  displayOn?: string[];
}

/** Promotional products with the store's welcome discount. */
export interface PromotionResult {
  /** Entries by rule and product, or the promoted products themselves. */
  promotionalProducts: (PromotionalProductRecord | CatalogueProductRecord)[];
  welcomeDiscount: WelcomeDiscountRecord;
}

/** The current store's promotions. Not saved. */
export interface PromotionState {
  /** The store that all of this belongs to. */
  storeId?: string;
  loading: boolean;
  /** A load of the rules has ended, well or not. */
  areRulesLoaded: boolean;
  promotions: PromotionRuleRecord[];
  /** Empty while a load runs and after a failed one. */
  promotionRules: PromotionRulesRecord;
  filteredPromotionProducts: CatalogueProductRecord[];
  allPromotionFilters: { payload?: SubCategoryFilterMap };
  promotionProducts: CatalogueProductRecord[];
  promotionFilters: ProductFilterGroup[];
  allPromotionalProducts: PromotionResult['promotionalProducts'];
  /** Null until the store's promotions are known; a percent of 0 means that it has none. */
  welcomeDiscount: WelcomeDiscountRecord | null;
  bffPromotionContent?: PromotionContentEntry[];
}
