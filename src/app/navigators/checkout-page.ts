import { LazyScreen } from './screen';

/** The checkout, which opens from the basket over the tabs, and from elsewhere inside them. */
export const CheckoutView = new LazyScreen(
  async () => (await import('#/screens/checkout/CheckoutView')).CheckoutView,
);
