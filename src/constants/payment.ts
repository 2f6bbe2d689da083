export const CASH_PAYMENT_CODE_POLAND = 'NT00';
export const CREDIT_PAYMENT_CODE_POLAND = 'NT01';
export const BLIK_PAYMENT_CODE_POLAND = 'CARD_BLIK';

/** Payment terms of stores that pay cash. */
export const CASH_PAYMENT_TERM_CODE = ['Z150', CASH_PAYMENT_CODE_POLAND];

/** Not used by the app. */
export const StoreBusinessModelType = {
  VANSALES: 'VANSALES',
  PRESALES: 'PRESALES',
} as const;

/** The `block` of an order credit, compared in upper case. */
export const CREDIT_BLOCK_Y = 'Y';
/** Value of `creditBlock` in a store, for sites that use this field. */
export const CREDIT_BLOCK_YES = 'yes';

/** The store buys from the van. */
export const ROUTE_TYPE_VAN_SALES = 'B05';
/** The store orders in advance. */
export const ROUTE_TYPE_PRE_SALES = 'B07';
/** Not used by the app. */
export const lowerCaseVanSalesBusinessCodes = ['zpp', 'zps'];

/** Used percentages of the credit limit. */
export const CREDIT_PERCENTAGE_WARNING = { PRIMARY: 100, SECONDARY: 90, TERTIARY: 80 } as const;

export const CREDIT_THRESHOLD = {
  ALL: 'all',
  HUNDRED: '100%',
  EIGHTY: '80%',
  NINETY: '90%',
  NORMAL: 'normal',
} as const;

export type CreditThreshold = (typeof CREDIT_THRESHOLD)[keyof typeof CREDIT_THRESHOLD];
