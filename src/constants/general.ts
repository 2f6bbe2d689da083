export const DateFormat = {
  DDMMYYYY: 'DD/MM/YYYY',
  YYYYMMDD: 'YYYY/MM/DD',
  /** GGGG is the Gregorian year, where YYYY can be that of another calendar, as in Thailand. */
  GGGG_MM_DD: 'GGGG-MM-DD',
  YYYY_MM_DD: 'YYYY-MM-DD',
} as const;

export const LanguageCodes = {
  pl_PL: 'pl_PL',
  en: 'en',
  ar_EG: 'ar_EG',
  ar_SA: 'ar_SA',
} as const;

/** Names of builds. `AppEnvironment` has the first of them, too. */
export const Environment = {
  PROD: 'production',
  DEV: 'development',
} as const;

export const STATUS_BAR_CONTENT = {
  LIGHT: 'light-content',
  DARK: 'dark-content',
} as const;

export const SocialSignInButtonIconType = {
  EMAIL: 'email',
  GOOGLE: 'google',
  PHONE: 'phone',
} as const;

/** Not used by the app. */
export const DEVICE_FEATURE = {
  CAMERA: 'camera',
  GALLERY: 'gallery',
} as const;

/** What a new user is helped to find: the customer number, or the number of an invoice. */
export const ModalName = {
  CustomerIDModal: 'CustomerIDModal',
  InvoiceIDModal: 'InvoiceIDModal',
} as const;

/** The members of `processFlags`. Only the first is used so far. */
export const GlobalKeys = {
  ShowingUpdateModalPopup: 'ShowingUpdateModalPopup',
  ShowingWelcomeDiscountPopup: 'ShowingWelcomeDiscountPopup',
} as const;

/** Not used by the app. */
export const LoaderConstant = {
  Determinate: 'determinate',
  Indeterminate: 'indeterminate',
} as const;

/** Not used by the app. */
export const Numbers = {
  Zero: 0,
} as const;

export const CalculationType = {
  Add: 'Add',
  Subtract: 'Subtract',
  Multiply: 'Multiply',
  Divide: 'Divide',
} as const;

export type Calculation = (typeof CalculationType)[keyof typeof CalculationType];

/** Page size of the notification list. */
export const RequestLimit = 24;

/** Milliseconds between the slides of an automatic carousel. */
export const autoplayInterval = 10_000;

/** Not used by the app. */
export const RestrictInternetModalForScreens = ['Checkout'];

/** Layout sizes and limits, under the names that screens import. */
export const NUMBER = {
  ZERO: 0,
  ONE: 1,
  TWO: 2,
  THREE: 3,
  FOUR: 4,
  FIVE: 5,
  SIX: 6,
  SEVEN: 7,
  EIGHT: 8,
  NINE: 9,
  TEN: 10,
  THIRTEEN: 13,
  FIFTEEN: 15,
  SIXTEEN: 16,
  TWENTY: 20,
  TWENTY_FOUR: 24,
  TWENTY_FIVE: 25,
  NINETYNINE: 99,
  HUNDRED: 100,
  FIVEHUNDRED: 500,
  TWENTY_NINE_POINT_SIX: 29.6,
  THIRTY: 30,
  ZERO_POINT_ZERO_ONE: 0.01,
  EIGHTEEN: 18,
  NINGHTY: 90,
  EIGHTY: 80,
  NINTYFIVE: 95,
  EIGHTYTHREE: 83,
  EIGHTYTWO: 82,
  ONETWENTYTWO: 122,
  TWO_HUNDRED: 200,
} as const;

type Step = (value: string) => string;

/** Combines functions into one that applies them to a text from left to right. */
export function pipe(...steps: (Step | undefined)[]): Step {
  return (value) => steps.reduce((text, step) => (step ? step(text) : text), value);
}

/** Turns "$1,249.90" into "$1,249". */
export function stripCentsFromDollarAmount(text: string): string {
  return text.slice(0, -3);
}

/** Turns "$1,249" into "$ 1,249". */
export function putSpaceAfterDollar(text: string): string {
  return `$ ${text.slice(1)}`;
}

/** Removes the minus sign of a return order's amount, because it is shown separately. */
export function removeNegativeSign<T extends string | number>(value: T): T | string | number {
  if (typeof value === 'string') return value.replace(/^-/, '');
  return Math.abs(value) || value;
}
