import { CountrySiteId, getCountryFlags } from '../../src/constants';
import { type Body, httpError } from '../authorisation';
import type { BackendContext } from '../context';
import type { OrderedLine } from './order-records';

/** The fields of a record; `true` for those that it must have, though some may be null. */
type Fields = Readonly<Record<string, boolean>>;

const orderFields: Fields = {
  orderType: true,
  orderDate: true,
  subtotal: true,
  productDiscounts: true,
  totalTax: true,
  totalPrice: true,
  billingAddress: true,
  browserCart: true,
  cartItems: true,
  splitType: true,
  promotionCode: true,
  productsWithPromoPoints: true,
  shipToCustomerId: true,
  billToCustomerId: true,
  soldToCustomerId: true,
  alternateSoldToCustomerId: true,
  rewardItems: true,
  busModel: true,
  salesOrg: true,
  useNetAmount: true,
  // Undefined until the checkout has loaded it.
  estimatedPoints: false,
  routeId: false,
  locationId: false,
  // The second order of a checkout has none of the following ones.
  customerGtmId: false,
  paymentType: false,
  customerRemarksText: false,
  voucherFlatDiscount: false,
  orderId: false,
  cartId: false,
  // A card payment
  paymentTransactionCardLastFourDigits: false,
  paymentTransactionId: false,
  transactionDateTime: false,
  paymentTransactionAmount: false,
  cardType: false,
  paymentMethodCode: false,
  paymentTransactionValue: false,
  paymentTransactionSystem: false,
};

const lineFields: Fields = {
  id: true,
  externalId: true,
  categoryId: true,
  isPromotional: true,
  quantity: true,
  conversionMulitplierToBase: false,
  saleUoms: false,
  baseUOM: false,
  promotionCode: false,
  orderLineTypeCode: false,
  displayName: false,
  displaySize: false,
  basePrice: false,
  subTotal: false,
  tax: false,
  discountedPrice: false,
  finalPrice: false,
  sugarLevy: false,
  depositPrice: false,
  isReturnItem: false,
  depositTypeAFH: false,
  idAgreement: false,
  cashDiscount: false,
  dealId: false,
  discounts: false,
  promotionKeys: false,
};

/** Throws a 400 if a field is missing, or if the service doesn't know one. */
function checkFields(name: string, record: Body, fields: Fields): void {
  const missing = Object.keys(fields).filter((field) => fields[field] && !(field in record));
  const unknown = Object.keys(record).filter((field) => !(field in fields));
  if (missing.length === 0 && unknown.length === 0) return;
  const problems = [
    ...missing.map((field) => `"${field}" is missing`),
    ...unknown.map((field) => `"${field}" is not known`),
  ];
  throw httpError(400, 'BAD_REQUEST', `${name}: ${problems.join(', ')}`);
}

export function checkOrderFields(
  { country }: BackendContext,
  { estimatedDeliveryDate, ...order }: Body,
  lines: readonly OrderedLine[],
): void {
  const flags = getCountryFlags(CountrySiteId[country]);
  const isDateNeeded =
    !flags.isNotRequiredDeliveryDate && !flags.skipDeliveryDateResponseValidation;
  if (isDateNeeded && !estimatedDeliveryDate) {
    throw httpError(400, 'BAD_REQUEST', 'The order: "estimatedDeliveryDate" is missing');
  }
  // Returns alone have no delivery route.
  const routeTypeId = lines.some(({ isReturn }) => !isReturn);
  checkFields('The order', order, { ...orderFields, routeTypeId });
}

export const checkLineFields = (line: Body) =>
  checkFields(`Line ${line.id} of the order`, line, lineFields);
