import type { CatalogueProductRecord, ProductPriceRecord, SaleUomsRecord } from '#/types/products';
import { toNumber } from '#/utils/decimals';

/** Returns the number of base units in one order unit. */
export function GetConversionToBasePrice(price: ProductPriceRecord | null | undefined): number {
  const multiplier = toNumber(price?.saleUoms?.[0]?.conversionMultiplierToBase);
  return multiplier > 0 ? multiplier : 1;
}

/** Returns the order unit (unit of measure) of a product, such as a case. */
export function GetSaleUoms(
  product: CatalogueProductRecord | null | undefined,
): SaleUomsRecord | null {
  const unit = product?.price?.saleUoms?.[0];
  if (unit) return { saleUomsName: unit.name ?? null, saleUomsCode: unit.code ?? null };
  const { saleUomsName, saleUomsCode } = product ?? {};
  return saleUomsName && saleUomsCode ? { saleUomsName, saleUomsCode } : null;
}
