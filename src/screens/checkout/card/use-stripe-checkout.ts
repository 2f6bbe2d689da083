import { useState } from 'react';
import { useTranslate } from '#/i18n/use-translate';
import type { CardPaymentState, CardSection } from '../records';

const closed: CardSection = {
  visible: false,
  notes: '',
  selectedPaymentMode: null,
};

export function useStripeCheckout() {
  const { PaymentMethodTranslations } = useTranslate();
  const [stripeObject, update] = useState(closed);
  const setStripeObject = (changes: Partial<CardSection>) =>
    update((current) => ({ ...current, ...changes }));
  const paymentMethod: CardPaymentState = { stripeObject, setStripeObject };
  return { PaymentMethodTranslations, paymentMethod };
}
