import type { SiteId } from '#/constants';
import type { CatalogueProductRecord, ProductDiscountRecord } from '#/types/products';
import type { PromotionalProductRecord } from '#/types/promotions';
import { divide } from '#/utils/decimals';
import { getDepositPriceForProduct } from '../deposits';
import { getProductAmounts, type PriceSettings } from '../product-amounts';
import { normaliseDiscount } from '../product-prices';
import { GetProductTaxByType, getTaxType } from '../taxes';
import { GetPromotionOnProduct } from './product-promotions';

interface BuilderSettings extends PriceSettings {
  promos: readonly PromotionalProductRecord[] | null | undefined;
  currencyFormat: (amount: number) => string;
  depositProducts: readonly CatalogueProductRecord[];
  isReturnable: boolean;
}

function buildProduct(
  product: CatalogueProductRecord,
  settings: BuilderSettings,
): CatalogueProductRecord {
  const { siteId, welcomeDiscount, currencyFormat, isReturnable } = settings;
  const { contractualDiscount, promotionalDiscount, welcomeDiscountValue, ...amounts } =
    getProductAmounts(product, settings);
  const { conversionMultiplierToBase, discountedBasePriceValue } = amounts;
  const { calculatedPrice: depositPrice, depositsInfo } = getDepositPriceForProduct(
    settings.depositProducts,
    product,
    settings.enablePriorityCalculation,
    siteId,
    settings.isOrderUnitPrice,
  );
  const discount: ProductDiscountRecord = {
    ...product.discount,
    contractualDiscount,
    promotionalDiscount,
    welcomeDiscount: { percent: welcomeDiscount, value: welcomeDiscountValue },
    promotion: GetPromotionOnProduct({
      product,
      promos: settings.promos,
      price: divide(discountedBasePriceValue, conversionMultiplierToBase),
      siteId,
      conversionMultiplierToBase,
      welcomeDiscount: welcomeDiscountValue,
      isReturnable,
    }),
  };
  normaliseDiscount(discount);
  const { displayName } = product;
  // An object spread afterwards would give every product its own hidden class, which slows down all
  // code that reads them.
  return Object.assign({}, product, amounts, {
    displayNameObj: typeof displayName === 'object' ? displayName : product.displayNameObj,
    imageUrl: product.imageUrl ?? product.details?.imageUrl,
    inStock: !product.outStock,
    VAT: GetProductTaxByType(discountedBasePriceValue, product.price?.tax, getTaxType(siteId))
      .percent,
    contractualDiscount,
    discount,
    depositPrice,
    depositsInfo,
    basePrice: currencyFormat(amounts.basePriceValue),
    basePriceExternal: currencyFormat(amounts.basePriceValueExternal),
    listPrice: currencyFormat(amounts.listPriceValue),
    listPriceExternal: currencyFormat(amounts.listPriceValueExternal),
    listPriceWithTax: currencyFormat(amounts.listPriceValueWithTaxValue),
    discountedBasePrice: currencyFormat(discountedBasePriceValue),
    discountedBasePriceExternal: currencyFormat(amounts.discountedBasePriceValueExternal),
    netPrice: currencyFormat(amounts.netPriceValue),
    netPriceExternal: currencyFormat(amounts.netPriceValueExternal),
  });
}

/**
 * Prices a product of the main API for carts and screens, and adds a copy for returns. Language and
 * split rule make no difference.
 */
export function GetOrderProduct(
  product: CatalogueProductRecord,
  _languageCode: string,
  promos: readonly PromotionalProductRecord[] | null | undefined,
  currencyFormat: (amount: number) => string,
  _hasSplitRule: boolean | undefined,
  welcomeDiscount: number | undefined,
  siteId: SiteId,
  isOrderUnitPrice = false,
  isReturnAllowed = false,
  enablePriorityCalculation = false,
  businessModel?: string,
  depositProducts: readonly CatalogueProductRecord[] = [],
): CatalogueProductRecord {
  const settings: BuilderSettings = {
    promos,
    currencyFormat,
    welcomeDiscount: welcomeDiscount ?? 0,
    siteId,
    isOrderUnitPrice,
    enablePriorityCalculation,
    businessModel,
    depositProducts,
    isReturnable: false,
  };
  const sale = buildProduct(product, settings);
  if (!isReturnAllowed) return sale;
  const returned = { ...settings, depositProducts: [], isReturnable: true };
  return Object.assign(sale, { returnProduct: buildProduct(product, returned) });
}
