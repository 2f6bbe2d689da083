import { BillingKeys, getCountryFlags, ORDER_MODE, type SiteId, WareHousesType } from '#/constants';
import type { PricedCartRecord } from '#/types/carts';
import type { NumericText } from '#/types/common';
import type {
  BillingAddress,
  CardPaymentFields,
  ClaimedReward,
  OrderLineRecord,
  PlaceOrderParameters,
  PlaceOrderRequestRecord,
} from '#/types/orders';
import type { StoreRecord } from '#/types/stores';
import { GetCurrentDateInServerFormat } from '#/utils/dates/current-date';
import { add, convertToFixed, GetTotal, subtract, sumOf, toNumber } from '#/utils/decimals';
import { getLinePlaces, parseDecimals } from '../money';
import {
  GetCartByDeposits,
  GetCartByProducts,
  GetFreeItemsByCart,
  GetFreeItemsByProduct,
  type OrderLineSettings,
} from './order-lines';
import { CalculateTaxesFreeProducts, getGiftCharge } from './totals';

export function GetUserAddress(
  user: PlaceOrderParameters['customer'],
  store: StoreRecord | null | undefined,
): BillingAddress {
  return {
    city: store?.addresses?.city,
    countryCode: store?.addresses?.country,
    customerName: user?.fullName,
    email: user?.userId,
    externalId: user?.externalId,
    phone: user?.phone,
  };
}

/** The device's time in whole seconds. */
export function GetLocalDeviceDateTimeFormat(): number {
  return Math.floor(Date.now() / 1000);
}

/** Returns all lines of an order: products, gifts and returns. */
export function PrepareCartItems(
  cart: PricedCartRecord,
  { deposits, returnableProducts }: Pick<PlaceOrderParameters, 'deposits' | 'returnableProducts'>,
  settings: OrderLineSettings,
): OrderLineRecord[] {
  const { addPromotionCodeForCartProduct } = getCountryFlags(settings.siteId);
  return [
    ...GetCartByProducts(cart, false, settings),
    ...GetFreeItemsByProduct(cart, addPromotionCodeForCartProduct),
    ...GetFreeItemsByCart(cart, addPromotionCodeForCartProduct),
    ...GetCartByDeposits(deposits),
    ...GetCartByProducts(returnableProducts, true, settings),
  ];
}

/** Sold-out products aren't ordered, and neither are the gifts that they would have earned. */
function getOrderedLines(cart: PricedCartRecord): PricedCartRecord['cartproducts'] {
  return cart.cartproducts.filter(({ product }) => product.isRewardProduct || !product.outStock);
}

/**
 * Creates the order for one of the warehouses. Its total is the one that basket and checkout show
 * for that part of the cart.
 */
export function PreparePlaceOrderRequest(
  parameters: PlaceOrderParameters,
  siteId: SiteId,
  excludeConversionMultiplier = false,
  cartTotalByDerivedNetPrice = false,
  isLocalTime = false,
): PlaceOrderRequestRecord {
  const { currentStore, products, sendRewardProductAsCartProduct = false } = parameters;
  const ordered = getOrderedLines(products);
  const isReward = ({ product }: (typeof ordered)[number]) =>
    !sendRewardProductAsCartProduct && product.isRewardProduct === true;
  const places = parseDecimals(parameters.totalDecimalPlaces);
  const linePlaces = getLinePlaces(siteId, places, cartTotalByDerivedNetPrice);
  const cartItems = PrepareCartItems(
    { ...products, cartproducts: ordered.filter((line) => !isReward(line)) },
    parameters,
    {
      siteId,
      excludeConversionMultiplier,
      IncludeContractualDiscountInSubTotal: parameters.IncludeContractualDiscountInSubTotal,
      linePlaces,
      dealIds: parameters.dealIds,
    },
  );
  // Turkey's separate order of beverages has the prices of the internal warehouse.
  const isExternal = parameters.splitType === WareHousesType.EXTERNAL;
  const giftTaxes = CalculateTaxesFreeProducts(ordered, products.freeProducts, isExternal);
  const giftCharge = getGiftCharge(giftTaxes, siteId, linePlaces);
  const voucher = toNumber(parameters.voucherDiscountData?.voucherFlatDiscount?.discountAmount);
  const prices = sumOf(cartItems, ({ finalPrice }) => toNumber(finalPrice));
  const findCustomerId = (role: string) =>
    currentStore?.relatedStore?.find(({ typeCode }) => typeCode === role)?.erpId ?? null;
  return {
    orderType: ORDER_MODE.ONLINE,
    orderDate: isLocalTime ? GetLocalDeviceDateTimeFormat() : GetCurrentDateInServerFormat(),
    subtotal: convertToFixed(GetTotal(cartItems, 'subTotal'), 2),
    productDiscounts: GetTotal(cartItems, 'discountedPrice'),
    totalTax: parameters.totalTax ?? add(GetTotal(cartItems, 'tax'), giftTaxes.vat),
    totalPrice: convertToFixed(add(prices, subtract(giftCharge, voucher)), linePlaces ?? places),
    billingAddress: GetUserAddress(parameters.customer, currentStore),
    browserCart: true,
    cartItems,
    estimatedDeliveryDate: parameters.deliveryEstimateDeliveryDate,
    splitType: parameters.isBeverageCart ? WareHousesType.EXTERNAL : parameters.splitType,
    promotionCode: parameters.promotionCode,
    estimatedPoints: parameters.estimatedPoints,
    productsWithPromoPoints: parameters.productsWithPromoPoints,
    shipToCustomerId: findCustomerId(BillingKeys.ShipToCustomerId),
    billToCustomerId: findCustomerId(BillingKeys.BillToCustomerId),
    soldToCustomerId: currentStore?.storeId ?? null,
    alternateSoldToCustomerId: findCustomerId(BillingKeys.Payer),
    rewardItems: ordered.filter(isReward).map(
      ({ id, product }): ClaimedReward => ({
        // The line's id also contains that of the order in which the reward was claimed.
        itemId: String(id).split('_')[0] ?? '',
        orderNumber: product.orderNumber,
      }),
    ),
    busModel: currentStore?.businessModelCode ?? null,
    salesOrg: currentStore?.salesOrg ?? null,
  };
}

/** The result that the hosted payment page returns for a card payment. */
export interface CardPaymentResult {
  cardLast4Digits?: string;
  paymentId?: string;
  authorizationDate?: string;
  amount?: NumericText;
  cardBrand?: string;
  status?: string;
  integrationType?: string;
}

/** Returns the card fields of an order, or an empty object for other payment types. */
export function prepareStripeRequest(
  payment: CardPaymentResult | '' | null | undefined,
): CardPaymentFields {
  if (!payment || Object.keys(payment).length === 0) return {};
  return {
    paymentTransactionCardLastFourDigits: payment.cardLast4Digits,
    paymentTransactionId: payment.paymentId,
    transactionDateTime: payment.authorizationDate,
    paymentTransactionAmount: payment.amount,
    cardType: payment.cardBrand,
    paymentMethodCode: 'DIGITAL_PAYMENT',
    paymentTransactionValue: payment.status,
    paymentTransactionSystem: payment.integrationType,
  };
}
