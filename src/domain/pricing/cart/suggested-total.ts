import type { CartExtraData, OrderableLine } from '#/types/carts';
import { excludeVAT } from '#/utils/sites';
import { GetCartProducts, getCartItem } from './cart-products';
import { GetBasketPageSummary, GetBasketSummary } from './summaries';

/** What the store would pay for a list of products, such as a suggested order. */
export function getFinalAmount({
  suggestedProducts,
  extraData,
}: {
  suggestedProducts: readonly OrderableLine[] | null | undefined;
  extraData: CartExtraData;
}): number {
  if (!suggestedProducts?.length) return 0;
  const { featureFlags, isProductBff, promotionRules, siteId = -1, welcomeDiscount } = extraData;
  const { excludeConversionMultiplier, totalPriceDecimalPlaces } = featureFlags ?? {};
  const settings = { excludeConversionMultiplier, isProductBff, siteId, totalPriceDecimalPlaces };
  const products = GetCartProducts({
    ...settings,
    cartProducts: suggestedProducts.map(({ id, product, quantity, displayRank }) =>
      getCartItem(id, product, quantity, displayRank),
    ),
    promos: promotionRules?.promotions,
    welcomeDiscount,
  });
  const summarise = excludeVAT(siteId) ? GetBasketPageSummary : GetBasketSummary;
  return summarise({ ...settings, products }).finalAmount;
}
