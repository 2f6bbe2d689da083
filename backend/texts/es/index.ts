import { basket } from './basket';
import { firstScreens } from './first-screens';
import { ordering } from './ordering';
import { orders } from './orders';
import { products } from './products';
import { stores } from './stores';
import { toasts } from './toasts';

/** First screens, catalogue, basket, checkout, orders and stores in Spanish. The rest shows in English. */
export const es: Record<string, string> = {
  ...firstScreens,
  ...products,
  ...basket,
  ...ordering,
  ...orders,
  ...stores,
  ...toasts,
};
