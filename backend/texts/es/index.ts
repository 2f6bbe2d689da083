import { account } from './account';
import { activities } from './activities';
import { basket } from './basket';
import { firstScreens } from './first-screens';
import { help } from './help';
import { notifications } from './notifications';
import { orderDetails } from './order-details';
import { ordering } from './ordering';
import { orders } from './orders';
import { products } from './products';
import { profile } from './profile';
import { rackPhotos } from './rack-photos';
import { registration } from './registration';
import { registrationMexico } from './registration-mexico';
import { rewards } from './rewards';
import { stores } from './stores';
import { support } from './support';
import { targets } from './targets';
import { toasts } from './toasts';
import { tour } from './tour';

/**
 * The Spanish texts. All others are shown in English. `spain.ts` contains the words that are only
 * used in Spain.
 */
export const es: Record<string, string> = {
  ...firstScreens,
  ...account,
  ...products,
  ...basket,
  ...help,
  ...ordering,
  ...orders,
  ...registration,
  ...registrationMexico,
  ...stores,
  ...support,
  ...targets,
  ...profile,
  ...activities,
  ...notifications,
  ...orderDetails,
  ...rackPhotos,
  ...rewards,
  ...toasts,
  ...tour,
};
