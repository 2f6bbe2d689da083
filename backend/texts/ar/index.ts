import { basket } from './basket';
import { firstScreens } from './first-screens';
import { ordering } from './ordering';
import { orders } from './orders';
import { products } from './products';
import { toasts } from './toasts';

/** First screens, catalogue, basket, checkout and orders in Arabic. The rest shows in English. */
export const ar: Record<string, string> = {
  ...firstScreens,
  ...products,
  ...basket,
  ...ordering,
  ...orders,
  ...toasts,
};
