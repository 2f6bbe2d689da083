import { account } from './account';
import { activities } from './activities';
import { basket, cardErrors } from './basket';
import { errors } from './errors';
import { home } from './home';
import { notifications } from './notifications';
import { ordering } from './ordering';
import { products } from './products';
import { rewards } from './rewards';
import { signIn } from './sign-in';
import { targets } from './targets';
import { toasts } from './toasts';
import { tour } from './tour';

/**
 * The Arabic texts. All others are shown in English. Counted nouns are in the singular, as Arabic
 * uses after numbers above ten.
 */
export const ar: Record<string, string> = {
  ...account,
  ...activities,
  ...basket,
  ...cardErrors,
  ...errors,
  ...home,
  ...notifications,
  ...ordering,
  ...products,
  ...rewards,
  ...signIn,
  ...targets,
  ...toasts,
  ...tour,
};
