import { environment } from '#/api/environment';
import {
  CASH_PAYMENT_TERM_CODE,
  CountrySiteId,
  isAllowOrderOnLimitExceeded,
  PaymentType,
} from '#/constants';
import { filterPaymentTypes } from '#/domain/pricing/cart/payment-types';
import { getCountryFlags } from '#/domain/pricing/country-flags';
import type { RootState } from '#/state/root-state';
import { isCreditBlocked } from '#/utils/credit/credit';

/** Whether the store pays cash; a Polish store without a payment term does. */
function paysCash(paymentTerm: string | undefined): boolean {
  if (!paymentTerm) return Number(environment.API_SITE_ID) === CountrySiteId.Poland;
  return CASH_PAYMENT_TERM_CODE.includes(paymentTerm);
}

/** Whether this order can't be paid on credit. */
function isCreditRefused(
  { order, productCart, store }: RootState,
  isCreditOrderWarning: boolean,
): boolean {
  if (isCreditBlocked(order.orderCredit)) return true;
  if (paysCash(store.currentStore?.paymentsTermCode)) return true;
  const { available, payerLevel } = order.orderCredit ?? {};
  const { enableOrderOnLimitExceededForPayer } = getCountryFlags(environment.API_SITE_ID);
  if (isAllowOrderOnLimitExceeded(enableOrderOnLimitExceededForPayer, String(payerLevel ?? ''))) {
    return false;
  }
  const amount = Number(productCart.foodSummaryDataValue?.checkoutSummary.finalAmount);
  // What is not a number is above nothing.
  return isCreditOrderWarning || amount > Number(available ?? Number.NaN);
}

/** Whether only containers go back, and nothing comes that could be paid for. */
function bringsBackOnly({ productCart }: RootState): boolean {
  const hasGoods = Boolean(productCart.foodsProducts?.cartproducts.length);
  const { showDepositFeeAndReturn } = getCountryFlags(environment.API_SITE_ID);
  return showDepositFeeAndReturn && !hasGoods && Boolean(productCart.depositData?.length);
}

/** Whether the order goes out only with a way to pay. */
export function needsPaymentMethod(state: RootState): boolean {
  const { checkPaymentCheckForCountries } = getCountryFlags(environment.API_SITE_ID);
  return checkPaymentCheckForCountries && !bringsBackOnly(state);
}

/** The codes of the ways in which the store may pay for this order. */
export function getOfferedPaymentTypes(state: RootState, isCreditOrderWarning: boolean): string[] {
  if (bringsBackOnly(state)) return [];
  const { store, user } = state;
  const { API_SITE_ID: siteId } = environment;
  const types = user.paymentTypes ?? [];
  const { decreaseToCashAllowed, paymentsTermCode } = store.currentStore ?? {};
  const { enableDecreaseToCash } = getCountryFlags(siteId);
  const ofTerm = filterPaymentTypes(siteId, types, paymentsTermCode);
  if (ofTerm) return ofTerm;
  const open = isCreditRefused(state, isCreditOrderWarning)
    ? types.filter((type) => type === PaymentType.CASH)
    : types;
  return enableDecreaseToCash && !decreaseToCashAllowed
    ? open.filter((type) => type !== PaymentType.CASH)
    : open;
}
