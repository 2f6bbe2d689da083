import type { CardPriceRecord } from '#/domain/pricing/cart/card-price';
import { useProductCardPrice } from '#/hooks/catalogue/use-product-card-price';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import type { CatalogueProductRecord } from '#/types/products';
import { toPositiveNumber } from '#/utils/decimals';
import { isCase } from './UnitPerCaseContainer';

function getCrossedPrice(
  { price, regularPrice }: CardPriceRecord,
  { listSellingPrice }: CatalogueProductRecord,
  { featureFlags, methods: { currencyFormat } }: ProductSettings,
): string | undefined {
  // A difference of less than the smallest coin isn't visible, so it doesn't count as a discount.
  const isReduced = regularPrice > price && currencyFormat(regularPrice) !== currencyFormat(price);
  if (!isReduced) return undefined;
  const listed =
    featureFlags.useListSellingPriceInsteadListPrice && toPositiveNumber(listSellingPrice);
  return currencyFormat(listed && listed > price ? listed : regularPrice);
}

/** Returns the formatted prices of a card. */
export function useShownPrices(
  data: CatalogueProductRecord,
  config: ProductSettings,
  isReturn = false,
  /** Quantity to calculate the price for; by default the one in the basket. */
  quantity?: number,
) {
  const prices = useProductCardPrice(data, { isReturn, quantity });
  const { currencyFormat } = config.methods;
  return {
    price: currencyFormat(prices.price),
    /** Price of the whole quantity. */
    total: currencyFormat(prices.total),
    /** Regular price, shown crossed out; undefined without a discount. */
    crossedPrice: isReturn ? undefined : getCrossedPrice(prices, data, config),
    /** Price of one unit of a case. */
    unitPrice: isCase(data) && prices.unitPrice > 0 ? currencyFormat(prices.unitPrice) : undefined,
  };
}
