import { environment } from '#/api/environment';
import {
  CASH_PAYMENT_TERM_CODE,
  CountrySiteId,
  getCountryFlags,
  isAllowOrderOnLimitExceeded,
  PaymentType,
} from '#/constants';
import { filterPaymentTypes } from '#/domain/pricing/cart/payment-types';
import type { RootState } from '#/state/root-state';
import { selectBasketTotal, selectOrderTotal } from '#/state/selectors';
import { isCreditBlocked } from '#/utils/credit/credit';
import { toNumber } from '#/utils/decimals';

/** Returns true if the store pays cash, as Polish stores without a payment term do. */
function paysCash(paymentTerm: string | undefined): boolean {
  if (!paymentTerm) return Number(environment.API_SITE_ID) === CountrySiteId.Poland;
  return CASH_PAYMENT_TERM_CODE.includes(paymentTerm);
}

/** Returns why the store can't order on account, or undefined if it can. */
export function findCreditObstacle(
  state: RootState,
  isCreditOrderWarning: boolean,
): 'block' | 'term' | 'limit' | undefined {
  const { order, productCart, store } = state;
  if (paysCash(store.currentStore?.paymentsTermCode)) return 'term';
  if (isCreditBlocked(order.orderCredit)) return 'block';
  const { available, payerLevel } = order.orderCredit ?? {};
  const { enableOrderOnLimitExceededForPayer } = getCountryFlags(environment.API_SITE_ID);
  if (isAllowOrderOnLimitExceeded(enableOrderOnLimitExceededForPayer, String(payerLevel ?? ''))) {
    return undefined;
  }
  // If the limit is missing, the comparison with NaN is false.
  const limit = Number(available ?? Number.NaN);
  const isSplit = productCart.splitOrderDetails?.isSplit;
  const total = isSplit ? selectBasketTotal(state) : selectOrderTotal(state);
  const isExceeded = isCreditOrderWarning || Number(total) > limit;
  return isExceeded ? 'limit' : undefined;
}

/** Returns true if the order only returns containers, so that there is nothing to pay. */
function hasReturnsOnly({ productCart }: RootState): boolean {
  const hasGoods = Boolean(productCart.foodsProducts?.cartproducts.length);
  const { showDepositFeeAndReturn } = getCountryFlags(environment.API_SITE_ID);
  return showDepositFeeAndReturn && !hasGoods && Boolean(productCart.depositData?.length);
}

export function needsPaymentMethod(state: RootState): boolean {
  const { checkPaymentCheckForCountries } = getCountryFlags(environment.API_SITE_ID);
  return checkPaymentCheckForCountries && !hasReturnsOnly(state);
}

/** Returns true if a card is one of the payment methods for this order, in stores that have it. */
export const hasCardOption = (state: RootState): boolean =>
  needsPaymentMethod(state) && toNumber(selectOrderTotal(state)) > 0;

/** Accounts have the codes in any letter case, such as "Cash" beside "Credit". */
const isCash = (type: string) => type.toUpperCase() === PaymentType.CASH;

/** Returns the codes of the payment methods that the store can use for this order. */
export function getOfferedPaymentTypes(state: RootState, isCreditOrderWarning: boolean): string[] {
  if (hasReturnsOnly(state)) return [];
  const { store, user } = state;
  const { API_SITE_ID: siteId } = environment;
  const types = user.paymentTypes ?? [];
  const { decreaseToCashAllowed, paymentsTermCode } = store.currentStore ?? {};
  const { enableDecreaseToCash } = getCountryFlags(siteId);
  const typesOfTerm = filterPaymentTypes(siteId, types, paymentsTermCode);
  if (typesOfTerm) return typesOfTerm;
  const allowed = findCreditObstacle(state, isCreditOrderWarning) ? types.filter(isCash) : types;
  return enableDecreaseToCash && !decreaseToCashAllowed
    ? allowed.filter((type) => !isCash(type))
    : allowed;
}
