import { environment } from '#/api/environment';
import type { SiteId } from '#/constants';
import type { CartFeatureFlags, PricingSnapshot } from '#/domain/pricing/types';
import { queryFeatureFlag } from '#/utils/remote-configuration';
import { getCountryIdentifier } from '#/utils/sites';
import type { RootState } from '../root-state';

type Sources = Pick<RootState, 'global' | 'order' | 'product' | 'productCart' | 'promotion'>;

function readCount(value: unknown): number | undefined {
  const count = typeof value === 'boolean' ? Number.NaN : Number(value);
  return Number.isNaN(count) ? undefined : count;
}

/** Remote entries hold texts as often as values. */
function readSwitch(value: unknown): boolean {
  return value === true || String(value).toLowerCase() === 'true';
}

/** How the country's remote configuration wants carts to be priced. */
export function extractState(state: Pick<RootState, 'global'>, siteId: SiteId): CartFeatureFlags {
  const countryIdentifier = getCountryIdentifier(siteId);
  const read = (featureFlag: string) => queryFeatureFlag({ state, featureFlag, countryIdentifier });
  return {
    totalPriceDecimalPlaces: readCount(read('Order_TotalPriceDecimalPlaces')),
    excludeConversionMultiplier: readSwitch(read('Config_PriceWithConversionMultiplier')),
    showFrequentlyBoughtSection: readSwitch(read('Show_Frequently_Bought_Section')),
    suggestedSKUTryThisCarrouselProductsLimit: readCount(
      read('Suggested_SKU_Try_This_Carrousel_Products_Limit'),
    ),
  };
}

/** What a cart is priced with. Actions carry it along: no reducer reads another slice. */
export function getExtraData(state: Sources): PricingSnapshot {
  const siteId = Number(environment.API_SITE_ID);
  const { promotion, productCart } = state;
  return {
    siteId,
    promotionRules: promotion.promotionRules,
    allPromotionalProducts: promotion.allPromotionalProducts,
    welcomeDiscount: promotion.welcomeDiscount,
    products: productCart.extraData.products ?? [],
    featureFlags: extractState(state, siteId),
    allSuggestedRecommendations: state.product.allSuggestedRecommendations,
    splitRule: state.order.splitRule,
    promoList: promotion.promotionRules.promotions,
    freeProductsFromYList: productCart.cartProducts.freeProductsFromYList,
  };
}
