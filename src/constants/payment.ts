export const CASH_PAYMENT_CODE_POLAND = 'NT00';
export const CREDIT_PAYMENT_CODE_POLAND = 'NT01';
export const BLIK_PAYMENT_CODE_POLAND = 'CARD_BLIK';

/** A store with one of these payment terms pays cash. */
export const CASH_PAYMENT_TERM_CODE = ['Z150', CASH_PAYMENT_CODE_POLAND];

export const StoreBusinessModelType = {
  VANSALES: 'VANSALES',
  PRESALES: 'PRESALES',
} as const;

/** The `block` of an order credit, compared in upper case. */
export const CREDIT_BLOCK_Y = 'Y';
/** The `creditBlock` of a store, for sites that take the block from there. */
export const CREDIT_BLOCK_YES = 'yes';

export const ROUTE_TYPE_VAN_SALES = 'B05';
export const ROUTE_TYPE_PRE_SALES = 'B07';
export const lowerCaseVanSalesBusinessCodes = ['zpp', 'zps'];

/** Percent of the credit limit used. */
export const CREDIT_PERCENTAGE_WARNING = { PRIMARY: 100, SECONDARY: 90, TERTIARY: 80 } as const;

export const CREDIT_THRESHOLD = {
  ALL: 'all',
  HUNDRED: '100%',
  EIGHTY: '80%',
  NINETY: '90%',
  NORMAL: 'normal',
} as const;

export type CreditThreshold = (typeof CREDIT_THRESHOLD)[keyof typeof CREDIT_THRESHOLD];
