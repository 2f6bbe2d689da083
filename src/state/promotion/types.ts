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
  /** True when the promotion is a discount of online orders. */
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

/** Promotional products with the store's welcome discount. */
export interface PromotionResult {
  /** Entries by rule and product, or the promoted products themselves. */
  promotionalProducts: (PromotionalProductRecord | CatalogueProductRecord)[];
  welcomeDiscount: WelcomeDiscountRecord;
}

/** The current store's promotions. Not saved. */
export interface PromotionState {
  /** The store that this state belongs to. */
  storeId?: string;
  loading: boolean;
  /** True after a load of the rules has ended, successfully or not. */
  areRulesLoaded: boolean;
  promotions: PromotionRuleRecord[];
  /** Empty while a load runs and after a failed one. */
  promotionRules: PromotionRulesRecord;
  filteredPromotionProducts: CatalogueProductRecord[];
  allPromotionFilters: { payload?: SubCategoryFilterMap };
  promotionProducts: CatalogueProductRecord[];
  promotionFilters: ProductFilterGroup[];
  allPromotionalProducts: PromotionResult['promotionalProducts'];
  /** Null until the store's promotions are loaded; 0 percent means that it has none. */
  welcomeDiscount: WelcomeDiscountRecord | null;
  bffPromotionContent?: PromotionContentEntry[];
}
