import { CalculationType } from '#/constants';
import { handleCalculation } from './decimals';
import { getPerChunkData } from './lists';
import { parseFloatOrDefault } from './numbers';

/** Rewards have `inStock`, products `outStock`. */
interface StockedProduct {
  inStock?: boolean;
  outStock?: boolean;
}

/**
 * Returns a section of the products, split into chunks: the first ones in stock, or else a section
 * that is chosen at random on each call. With a chunk size of 0 it isn't split.
 */
export function getChunkData<T extends StockedProduct>(
  products: readonly T[] | null | undefined,
  windowSize: number,
  isInStockOnly: boolean,
  chunkSize: 0,
  keepOutOfStock?: boolean,
): T[];
export function getChunkData<T extends StockedProduct>(
  products?: readonly T[] | null,
  windowSize?: number,
  isInStockOnly?: boolean,
  chunkSize?: number,
  keepOutOfStock?: boolean,
): T[][];
export function getChunkData<T extends StockedProduct>(
  products?: readonly T[] | null,
  windowSize = 4,
  isInStockOnly = true,
  chunkSize = 2,
  keepOutOfStock = false,
): T[] | T[][] {
  const isValid = (product: T) =>
    isInStockOnly ? product.inStock : keepOutOfStock || !product.outStock;
  const valid = (products ?? []).filter(isValid);
  const start = isInStockOnly
    ? 0
    : Math.max(Math.floor(Math.random() * (valid.length - windowSize)), 0);
  const shown = valid.slice(start, start + windowSize);
  return chunkSize ? getPerChunkData(shown, chunkSize) : shown;
}

/**
 * The price of one unit as text: a promotion's where there is one. Empty without a price. Not used
 * by the app.
 */
export function getProductUnitPrice(
  layeredUnitPrice: number | null | undefined,
  fixedDiscountUnitPrice: number | null | undefined,
  price: number | null | undefined,
  currencyFormat: (price: number) => string,
): string {
  const unitPrice = layeredUnitPrice || fixedDiscountUnitPrice || price;
  return unitPrice ? currencyFormat(unitPrice) : '';
}

/**
 * Returns true if a filter of the catalogue has options. The filter sheet leaves out those without.
 */
export function filterProductCategoryItems(group: { items?: readonly unknown[] }): boolean {
  return Boolean(group.items?.length);
}

export function getResponseOrderIds(
  orders: readonly { orderId?: string | number | null }[] | null | undefined,
): string {
  return (orders ?? []).flatMap(({ orderId }) => orderId ?? []).join(',');
}

/** A promotion sets a percentage, an amount of money or both; what is missing follows from the price. */
export function GetPercentAndValue(
  price: number | null | undefined,
  percentage: number | string | null | undefined,
  amount: number | string | null | undefined,
): { value: number; percent: number } {
  const { Divide, Multiply } = CalculationType;
  const percent = parseFloatOrDefault(percentage);
  const value = parseFloatOrDefault(amount);
  return {
    value: value || handleCalculation(handleCalculation(price, percent, Multiply), 100, Divide),
    percent: percent || handleCalculation(handleCalculation(value, 100, Multiply), price, Divide),
  };
}
