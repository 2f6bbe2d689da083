import type { CardPriceRecord } from '#/domain/pricing/cart/card-price';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useProductCardPrice } from '#/hooks/catalogue/use-product-card-price';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { toPositiveNumber } from '#/utils/decimals';
import { isCase } from './UnitPerCaseContainer';

function getCrossedPrice(
  { price, regularPrice }: CardPriceRecord,
  { listSellingPrice }: CatalogueProductRecord,
  { featureFlags, methods: { currencyFormat } }: ProductSettings,
): string | undefined {
  // Less than the smallest coin is no discount that a text could show.
  const isReduced = regularPrice > price && currencyFormat(regularPrice) !== currencyFormat(price);
  if (!isReduced) return undefined;
  const listed =
    featureFlags.useListSellingPriceInsteadListPrice && toPositiveNumber(listSellingPrice);
  return currencyFormat(listed && listed > price ? listed : regularPrice);
}

/** The prices of a card as texts. */
export function useShownPrices(
  data: CatalogueProductRecord,
  config: ProductSettings,
  isReturn = false,
  /** Quantity to price, in place of what the basket holds. */
  quantity?: number,
) {
  const prices = useProductCardPrice(data, { isReturn, quantity });
  const { currencyFormat } = config.methods;
  return {
    price: currencyFormat(prices.price),
    /** Price of the whole quantity. */
    total: currencyFormat(prices.total),
    /** Regular price to be crossed out; undefined where nothing is taken off. */
    crossedPrice: isReturn ? undefined : getCrossedPrice(prices, data, config),
    /** Price of one unit of a case. */
    unitPrice: isCase(data) && prices.unitPrice > 0 ? currencyFormat(prices.unitPrice) : undefined,
  };
}
