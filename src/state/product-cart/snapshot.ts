import { readConfiguration } from '#/api/configuration-values';
import { environment } from '#/api/environment';
import type { CartFeatureFlags, PricingSnapshot } from '#/domain/pricing/types';
import type { RootState } from '../root-state';

type Sources = Pick<RootState, 'global' | 'order' | 'product' | 'productCart' | 'promotion'>;

/** How the country's remote configuration wants carts to be priced. */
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

/** What a cart is priced with. Actions carry it along: no reducer reads another slice. */
export function getExtraData(state: Sources): PricingSnapshot {
  const siteId = Number(environment.API_SITE_ID);
  const { promotion, productCart } = state;
  // A restored cart has the terms that it was priced with, until today's are there.
  const held = productCart.extraData;
  const rules = promotion.promotionRules.promotions ? promotion.promotionRules : undefined;
  const promotionRules = rules ?? held.promotionRules ?? promotion.promotionRules;
  return {
    takenAt: Date.now(),
    siteId,
    promotionRules,
    allPromotionalProducts: promotion.allPromotionalProducts,
    welcomeDiscount: promotion.welcomeDiscount ?? held.welcomeDiscount ?? null,
    products: held.products ?? [],
    featureFlags: extractState(state),
    allSuggestedRecommendations: state.product.allSuggestedRecommendations,
    splitRule: state.order.splitRule,
    promoList: promotionRules.promotions,
    freeProductsFromYList: productCart.cartProducts.freeProductsFromYList,
  };
}
