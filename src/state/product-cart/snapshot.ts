import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import type { CartFeatureFlags, PricingSnapshot } from '#/types/carts';
import type { RootState } from '../root-state';

type Sources = Pick<RootState, 'global' | 'order' | 'product' | 'productCart' | 'promotion'>;

/** Returns the country's remote configuration for cart prices. */
export function extractState({ global }: Pick<RootState, 'global'>): CartFeatureFlags {
  const configuration = readConfiguration(global.featureFlags);
  return {
    totalPriceDecimalPlaces: configuration.Order_TotalPriceDecimalPlaces,
    excludeConversionMultiplier: configuration.Config_PriceWithConversionMultiplier,
    showFrequentlyBoughtSection: configuration.Show_Frequently_Bought_Section,
    suggestedSKUTryThisCarrouselProductsLimit:
      configuration.Suggested_SKU_Try_This_Carrousel_Products_Limit,
  };
}

/**
 * Returns the data that cart prices depend on. Actions carry it, because a reducer can't read other
 * slices.
 */
export function getExtraData(state: Sources): PricingSnapshot {
  const siteId = Number(environment.API_SITE_ID);
  const { promotion, productCart } = state;
  // A restored cart uses the promotions that it was priced with until the current ones are loaded.
  const existing = productCart.extraData;
  const rules = promotion.promotionRules.promotions ? promotion.promotionRules : undefined;
  const promotionRules = rules ?? existing.promotionRules ?? promotion.promotionRules;
  return {
    takenAt: Date.now(),
    siteId,
    promotionRules,
    allPromotionalProducts: promotion.allPromotionalProducts,
    welcomeDiscount: promotion.welcomeDiscount ?? existing.welcomeDiscount ?? null,
    products: existing.products ?? [],
    featureFlags: extractState(state),
    allSuggestedRecommendations: state.product.allSuggestedRecommendations,
    splitRule: state.order.splitRule,
    promoList: promotionRules.promotions,
    freeProductsFromYList: productCart.cartProducts.freeProductsFromYList,
  };
}
