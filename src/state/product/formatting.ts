import type { ApiConfig } from '#/api/api-config';
import { readConfiguration } from '#/api/configuration-values';
import { GetOrderProduct } from '#/domain/pricing/promotions/order-product';
import type { CatalogueProductRecord } from '#/types/products';
import type { PromotionalProductRecord } from '#/types/promotions';
import { onlyCollects } from '#/utils/stores';
import { isCurrentStore } from '../current-store';
import { updateFormattedProductsAction } from '../product-cart/changes';
import type { AppThunk } from '../thunk';
import { convertProducts, isPriceReadable } from './yielder';

interface FormattingRequest {
  currentLanguageCode: string;
  currencyFormat: (amount: number) => string;
  enablePriorityCalculation: boolean;
  freeGoodRewardFlag: boolean;
  isBffMultipleCartPersist: boolean;
}

/**
 * False if the price of an order unit can't be calculated: a case would cost as much as one of its
 * units, or a discount of 3 % would become $3 a unit.
 */
function isPriceable({ price }: CatalogueProductRecord): boolean {
  const { code, conversionMultiplierToBase = 0 } = price?.saleUoms?.[0] ?? {};
  const isBaseUnit = !code || !price?.baseUOM || code === price.baseUOM;
  const hasUnclearDiscount = price?.adjustments?.some(({ rate, unit }) => rate && !unit);
  return (isBaseUnit || conversionMultiplierToBase > 0) && !hasUnclearDiscount;
}

/**
 * Prices the products of the main API and dispatches them to the cart, with pauses for rendering.
 */
export const formatProductsAction =
  (
    { currentLanguageCode, currencyFormat, ...request }: FormattingRequest,
    config: ApiConfig,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { global, order, product, promotion, store } = getState();
    const { returnAllowed, businessModelType, permissions: role } = store.currentStore ?? {};
    const configuration = readConfiguration(global.featureFlags);
    const isCE = onlyCollects(role);
    // With the main API, this list contains only entries of rules.
    const promotions = promotion.allPromotionalProducts as PromotionalProductRecord[];
    const products = await convertProducts(product.products, (item) => {
      const isSold = isCE || (isPriceReadable(item, item.price?.basePrice) && isPriceable(item));
      if (!isSold) return null;
      return GetOrderProduct(
        item,
        currentLanguageCode,
        isCE ? [] : promotions,
        currencyFormat,
        Boolean(order.splitRule),
        isCE ? 0 : promotion.welcomeDiscount?.percent,
        config.API_SITE_ID,
        configuration.Config_PriceWithConversionMultiplier,
        returnAllowed,
        request.enablePriorityCalculation,
        businessModelType,
        product.depositsProduct,
      );
    });
    // A newer catalogue, or another store's, is formatted by its own call.
    const isNewest = getState().product.products === product.products;
    if (!isNewest || !isCurrentStore(getState(), config.STOREID)) return;
    const featureFlags = {
      totalPriceDecimalPlaces: configuration.Order_TotalPriceDecimalPlaces,
      excludeConversionMultiplier: configuration.Config_PriceWithConversionMultiplier,
      cartTotalByDerivedNetPrice: configuration.Config_CartTotalByDerivedNetPrice,
      showFrequentlyBoughtSection: configuration.Show_Frequently_Bought_Section,
      suggestedSKUTryThisCarrouselProductsLimit:
        configuration.Suggested_SKU_Try_This_Carrousel_Products_Limit,
      freeGoodRewardFlag: request.freeGoodRewardFlag,
    };
    const { isBffMultipleCartPersist } = request;
    const formatted = { products, featureFlags, isBffMultipleCartPersist };
    dispatch(updateFormattedProductsAction(formatted, config));
  };
