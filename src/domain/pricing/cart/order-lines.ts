import {
  CountrySiteId,
  getCountryFlags,
  OrderLineTypeCode,
  RewardsType,
  type SiteId,
} from '#/constants';
import type {
  CartLineRecord,
  CashDiscountGroup,
  PricedCartRecord,
  PricedLineRecord,
} from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { OrderLineRecord, PlaceOrderParameters } from '#/types/orders';
import type { CatalogueProductRecord, DepositOrderLine, ProductText } from '#/types/products';
import {
  add,
  convertToFixed,
  divide,
  multiply,
  subtract,
  sumOf,
  toNumber,
  toPositiveNumber,
} from '#/utils/decimals';
import { roundOfNumberPrecisely } from '../currency';
import { GetConversionToBasePrice, GetSaleUoms } from '../sale-units';
import type { GiftEntry } from './gift-values';

type DealIds = PlaceOrderParameters['dealIds'];

/** Adds up discounts for an order, in whole units of the currency. */
export function calculateTotalDiscount(a: number, b: number, c: number, d: number): number {
  const total = add(add(a, b), add(c, d));
  return total > 0 ? convertToFixed(total, 0) : total;
}

function getSignedValue(isReturn: boolean, value: number): number {
  return roundOfNumberPrecisely(isReturn ? multiply(value, -1) : value);
}

/** Returns the containers of the ordered units. */
export function formatDeposits(
  deposits: readonly DepositOrderLine[] | null | undefined,
  orderedQuantity: number,
): OrderLineRecord[] {
  return (deposits ?? []).map((deposit): OrderLineRecord => {
    const quantity = multiply(toNumber(deposit.quantity), orderedQuantity);
    return {
      ...deposit,
      orderLineTypeCode: OrderLineTypeCode.EQ_DEPOSIT,
      quantity,
      subTotal: multiply(toNumber(deposit.subTotal), quantity),
      finalPrice: multiply(toNumber(deposit.finalPrice), quantity),
      tax: multiply(toNumber(deposit.tax), quantity),
    };
  });
}

/**
 * If the service sent only the price of the deposits, but not the deposits, they become one line.
 */
function listDeposits({ product, quantity, depositTotal }: PricedLineRecord): OrderLineRecord[] {
  if (depositTotal === 0) return [];
  const lines = formatDeposits(product.depositsInfo, toPositiveNumber(quantity));
  if (sumOf(lines, ({ finalPrice }) => finalPrice ?? 0) === depositTotal) return lines;
  return [
    {
      id: product.id,
      externalId: product.externalId,
      categoryId: product.categoryId,
      isPromotional: false,
      orderLineTypeCode: OrderLineTypeCode.EQ_DEPOSIT,
      quantity,
      basePrice: product.depositPrice,
      subTotal: depositTotal,
      finalPrice: depositTotal,
      tax: 0,
      depositTypeAFH: true,
    },
  ];
}

/** The containers of a line. For those of a returned product, the store gets its deposit back. */
function getDepositLines(line: PricedLineRecord, isReturn: boolean): OrderLineRecord[] {
  const deposits = listDeposits(line);
  if (!isReturn) return deposits;
  return deposits.map((deposit) => ({
    ...deposit,
    orderLineTypeCode: OrderLineTypeCode.EQ_DEPOSIT_RETURN,
    isReturnItem: true,
    subTotal: subtract(0, deposit.subTotal ?? 0),
    finalPrice: subtract(0, deposit.finalPrice ?? 0),
    tax: subtract(0, deposit.tax ?? 0),
  }));
}

/** Returns the first promotion on the product, in the order of the record's keys. */
function getPromotionCode({ discount }: CatalogueProductRecord): RecordId | null {
  const entry = Object.values(discount?.promotion ?? {}).find(
    (promotion) => promotion && 'promoId' in promotion,
  );
  return entry?.promoId ?? null;
}

type LineType = Pick<OrderLineRecord, 'orderLineTypeCode' | 'promotionCode'>;

function getLineType(
  product: CatalogueProductRecord,
  siteId: SiteId,
  hasPromotionCodes: boolean,
): LineType {
  // Poland's orders have a single code for everything that is sold.
  if (Number(siteId) === CountrySiteId.Poland) {
    return { orderLineTypeCode: OrderLineTypeCode.EQ_STANDARD };
  }
  if (product.isRewardProduct && product.rewardType?.toLowerCase() === RewardsType.TrevaloVoucher) {
    return { orderLineTypeCode: OrderLineTypeCode.TREVALO_VOUCHER };
  }
  const promotionCode = hasPromotionCodes ? getPromotionCode(product) : null;
  return promotionCode === null
    ? {}
    : { promotionCode, orderLineTypeCode: OrderLineTypeCode.SELLABLE };
}

function getDealAndCashDiscount(
  { id, product, quantity }: PricedLineRecord,
  dealIds: DealIds,
  groups: readonly CashDiscountGroup[],
): Pick<OrderLineRecord, 'cashDiscount' | 'dealId'> {
  const group = dealIds?.length ? groups.find(({ products }) => products.includes(id)) : undefined;
  if (!group) return {};
  const steps = divide(toPositiveNumber(quantity), toPositiveNumber(group.buyQty) || 1);
  const promoId = product.discount?.promotion?.buyYGetCashDiscount?.promoId;
  return {
    cashDiscount: Math.trunc(multiply(steps, toNumber(group.cashDiscountApplicable))),
    dealId: dealIds?.find((deal) => deal.promoId === promoId)?.dealId ?? null,
  };
}

/** Returns the price of one base unit before discounts. */
function getBasePrice(product: CatalogueProductRecord, isOrderUnitPrice: boolean): number {
  const { price, basePriceValue, conversionMultiplierToBase } = product;
  const basePrice = toPositiveNumber(price?.basePrice);
  if (basePrice > 0 && !isOrderUnitPrice) return basePrice;
  const multiplier =
    toPositiveNumber(conversionMultiplierToBase) || GetConversionToBasePrice(product.price);
  return divide(basePrice || toPositiveNumber(basePriceValue), multiplier);
}

/** Orders contain the names of products in all languages. */
function toTexts(text: ProductText | undefined, texts: CatalogueProductRecord['displayNameObj']) {
  return typeof text === 'object' ? text : texts;
}

export interface OrderLineSettings {
  siteId: SiteId;
  /** True if products have the prices of order units. */
  excludeConversionMultiplier?: boolean;
  IncludeContractualDiscountInSubTotal?: boolean;
  /** Decimals of a line's price if the cart's total is the sum of rounded lines, else null. */
  linePlaces: number | null;
  dealIds?: DealIds;
}

function toProductLine(
  line: PricedLineRecord,
  cashDiscounts: readonly CashDiscountGroup[],
  isReturn: boolean,
  settings: OrderLineSettings,
): OrderLineRecord {
  const { siteId, linePlaces, dealIds } = settings;
  const { product, isExternal, derivedPromoDiscount: promotions } = line;
  const contractual = isExternal ? line.contractualDiscountExternal : line.contractualDiscount;
  const inSubTotal = settings.IncludeContractualDiscountInSubTotal ? contractual : 0;
  const goods = isExternal ? line.subTotalExternal : subtract(line.subTotal, line.sugarLevy);
  const discount = calculateTotalDiscount(
    subtract(contractual, inSubTotal),
    isExternal ? line.promotionalDiscountExternal : line.promotionalDiscount,
    isExternal ? line.welcomeDiscountAmountExternal : line.welcomeDiscountAmount,
    add(
      add(promotions.layered, promotions.layeredCombination),
      add(add(promotions.fixedDiscount, promotions.onlineFixedDiscount), line.cashDiscount),
    ),
  );
  const tax = isExternal ? add(line.taxExternal, line.iepsTaxExternal) : line.derivedTax;
  const { addPromotionCodeForCartProduct } = getCountryFlags(siteId);
  return {
    id: line.id,
    externalId: product.externalId ?? '',
    categoryId: product.categoryId,
    isPromotional: false,
    ...getLineType(product, siteId, addPromotionCodeForCartProduct),
    displayName: toTexts(product.displayName, product.displayNameObj),
    displaySize: toTexts(product.displaySize, product.displaySizeObj),
    baseUOM: product.price?.baseUOM,
    saleUoms: GetSaleUoms(product),
    conversionMulitplierToBase:
      product.conversionMultiplierToBase ?? GetConversionToBasePrice(product.price),
    quantity: toPositiveNumber(line.quantity),
    basePrice: roundOfNumberPrecisely(
      getBasePrice(product, settings.excludeConversionMultiplier ?? false),
    ),
    subTotal: getSignedValue(isReturn, subtract(goods, inSubTotal)),
    tax: getSignedValue(isReturn, tax),
    discountedPrice: getSignedValue(isReturn, discount),
    finalPrice: getSignedValue(
      isReturn,
      linePlaces === null ? line.finalPrice : convertToFixed(line.finalPrice, linePlaces),
    ),
    sugarLevy: getSignedValue(isReturn, isExternal ? 0 : line.sugarLevy),
    isReturnItem: isReturn,
    discounts: [],
    promotionKeys: line.promotionKeys,
    ...(!isReturn && getDealAndCashDiscount(line, dealIds, cashDiscounts)),
  };
}

/** Creates the order lines of the sold or of the returned products, with their containers. */
export function GetCartByProducts(
  cart: PricedCartRecord | null | undefined,
  isReturn: boolean,
  settings: OrderLineSettings,
): OrderLineRecord[] {
  const { cartproducts = [], productsWithCashDiscount = [] } = cart ?? {};
  return cartproducts.flatMap((line) => [
    toProductLine(line, productsWithCashDiscount, isReturn, settings),
    ...getDepositLines(line, isReturn),
  ]);
}

/** One line for each gift product, with the first promotion that gave it. */
function toGiftLines(
  gifts: readonly (GiftEntry & { promoId?: RecordId | null })[],
  hasPromotionCodes: boolean,
): OrderLineRecord[] {
  const lines = new Map<RecordId, OrderLineRecord>();
  for (const { product, freeProductQty, promoId } of gifts) {
    const quantity = toPositiveNumber(freeProductQty);
    const existingLine = lines.get(product.id);
    if (existingLine) {
      existingLine.quantity = add(existingLine.quantity, quantity);
      continue;
    }
    const promotionCode = hasPromotionCodes && promoId ? promoId : undefined;
    lines.set(product.id, {
      id: product.id,
      externalId: product.externalId ?? '',
      categoryId: product.categoryId,
      isPromotional: true,
      promotionCode,
      orderLineTypeCode: promotionCode ? OrderLineTypeCode.FREE_GOODS : undefined,
      baseUOM: product.price?.baseUOM,
      saleUoms: GetSaleUoms(product),
      conversionMulitplierToBase: GetConversionToBasePrice(product.price),
      quantity,
    });
  }
  return [...lines.values()];
}

export function GetFreeItemsByProduct(
  cart: PricedCartRecord | null | undefined,
  hasPromotionCodes = false,
): OrderLineRecord[] {
  const gifts = (cart?.cartproducts ?? []).flatMap(({ freeProduct, promoId }) =>
    freeProduct ? [{ ...freeProduct, promoId }] : [],
  );
  return toGiftLines(gifts, hasPromotionCodes);
}

export function GetFreeItemsByCart(
  cart: PricedCartRecord | null | undefined,
  hasPromotionCodes = false,
): OrderLineRecord[] {
  const gifts = [...(cart?.freeProducts ?? []), ...(cart?.selectedFreeProductsFromYList ?? [])];
  return toGiftLines(gifts, hasPromotionCodes);
}

/** Containers that the store hands back. */
export function GetCartByDeposits(
  deposits: readonly CartLineRecord[] | null | undefined,
): OrderLineRecord[] {
  return (deposits ?? []).map(({ id, item, quantity: returned }): OrderLineRecord => {
    const product = item ?? { id };
    const quantity = toPositiveNumber(returned);
    const price =
      toPositiveNumber(product.depositPrice) || toPositiveNumber(product.basePriceValue);
    const amount = subtract(0, multiply(price, quantity));
    return {
      id: product.id,
      externalId: product.externalId ?? '',
      categoryId: product.categoryId,
      isPromotional: false,
      orderLineTypeCode: OrderLineTypeCode.EQ_DEPOSIT_RETURN,
      saleUoms: {
        saleUomsName: product.saleUomsName ?? null,
        saleUomsCode: product.saleUomsCode ?? null,
      },
      conversionMulitplierToBase: product.conversionMultiplierToBase,
      quantity,
      basePrice: product.basePrice,
      finalPrice: amount,
      subTotal: amount,
      depositTypeAFH: false,
    };
  });
}
