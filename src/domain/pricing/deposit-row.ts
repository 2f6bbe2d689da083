import type { CatalogueProductRecord, ProductText } from '#/types/products';
import { toPositiveNumber } from '#/utils/decimals';
import { sanitizeDisplayValue } from '#/utils/texts';
import { GetSaleUoms } from './sale-units';

/** A container that the store can return, as the basket and orders use it. */
export interface DepositRow extends CatalogueProductRecord {
  basePriceValue: number;
  /** `basePriceValue` as text, in the country's currency. */
  basePrice: string;
}

export function GetOrderDeposit(
  product: CatalogueProductRecord,
  getLocaleValue: (text: ProductText | undefined) => string,
  currencyFormat: (amount: number) => string,
): DepositRow {
  const { price } = product;
  const { saleUomsCode, saleUomsName } = GetSaleUoms(product) ?? {};
  const basePriceValue = toPositiveNumber(price?.basePrice);
  return {
    id: product.id,
    externalId: product.externalId,
    displayName: sanitizeDisplayValue(getLocaleValue(product.displayName)),
    displaySize: getLocaleValue(product.displaySize),
    shortDescription: getLocaleValue(product.shortDescription),
    longDescription: getLocaleValue(product.longDescription),
    basePriceValue,
    basePrice: currencyFormat(basePriceValue),
    conversionMultiplierToBase: price?.saleUoms?.[0]?.conversionMultiplierToBase,
    minimumOrderQuantity: product.minimumOrderQuantity || 1,
    imageUrl: product.details?.imageUrl,
    category: product.category,
    categoryId: product.categoryId,
    brandId: product.brandId,
    categoryType: product.categoryType,
    displayOrder: product.displayOrder,
    depositPrice: price?.depositPrice,
    returnMaximumQuantity: price?.depositQuantity,
    saleUomsName: saleUomsName ?? undefined,
    saleUomsCode: saleUomsCode ?? undefined,
  };
}
