import type { PaymentResult } from '#/api/endpoints/payments';
import type { PaymentMode } from '#/constants';
import type { PaymentTypeTextRecord } from '#/domain/pricing/cart/payment-types';

// What the parts of the checkout hand to each other.

/** A way to pay, as the store can choose it. */
export interface PaymentMethodOption extends Omit<PaymentTypeTextRecord, 'numberOfDays'> {
  /** Place of the option in the list, from 0. */
  sequence: number;
  /** The code that goes with the order. */
  sortType: string;
}

/** A row of the summary, with its value as it is shown. */
export interface SummaryItem {
  title: string;
  value: string;
  isSavings: boolean;
  isPointsEarned: boolean;
  isFreeProducts: boolean;
}

/** How a payment by card has ended. Only one with `success` has taken or held any money. */
export interface CardPaymentOutcome extends PaymentResult {
  success: boolean;
  /** The payment system. */
  integrationType?: string;
}

/** What a press on a button that places the order brings with it. */
export interface PlaceOrderPress {
  notes?: string | null;
  paymentMethodSelectorValue?: PaymentMethodOption | null;
  stripePaymentObject?: CardPaymentOutcome;
  /** Whether the order was found before its card was charged again. */
  isPlaced?: boolean;
}

/** Places the order. Bars itself: a press while an order is on its way sends nothing. */
export type HandlePlaceOrder = (press?: PlaceOrderPress) => void;

export interface CardSection {
  visible: boolean;
  /** The note of the order that the card pays for. */
  notes: string;
  lastOffset: number;
  selectedPaymentMode: (typeof PaymentMode)[keyof typeof PaymentMode] | null;
}

/** Whether the card section is open, and how to change that. */
export interface CardPaymentState {
  stripeObject: CardSection;
  /** Changes the given fields, and keeps the others. */
  setStripeObject: (changes: Partial<CardSection>) => void;
}

/** What is asked of the summary at the moment of a press. */
export interface SummaryListHandle {
  getPaymentMethodSelectorValue: () => PaymentMethodOption | null;
  getOrderNotes: () => string;
  /** Whether a card has to pay before the order goes out. */
  isCheckPaymentType: () => boolean;
}

export interface CardSectionProps {
  paymentMethod: CardPaymentState;
  placeOrderDisabled: boolean;
  handlePlaceOrder: HandlePlaceOrder;
  setIsLoading: (isLoading: boolean) => void;
  /**
   * Whether the order can be delivered, asked before a card is charged. Tells the user when it can't.
   */
  checkDelivery: () => Promise<boolean>;
}
