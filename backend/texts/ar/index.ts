import { account } from './account';
import { activities } from './activities';
import { basket } from './basket';
import { displays } from './displays';
import { firstScreens } from './first-screens';
import { help } from './help';
import { notifications } from './notifications';
import { ordering } from './ordering';
import { orders } from './orders';
import { photoTasks } from './photo-tasks';
import { products } from './products';
import { registration } from './registration';
import { rewardOrders } from './reward-orders';
import { rewards } from './rewards';
import { stores } from './stores';
import { support } from './support';
import { targets } from './targets';
import { toasts } from './toasts';
import { tour } from './tour';

/**
 * The Arabic texts. All others are shown in English. Counted nouns are in the singular, as Arabic
 * uses after numbers above ten.
 */
export const ar: Record<string, string> = {
  ...firstScreens,
  ...account,
  ...activities,
  ...products,
  ...basket,
  ...displays,
  ...help,
  ...notifications,
  ...ordering,
  ...orders,
  ...photoTasks,
  ...registration,
  ...rewardOrders,
  ...rewards,
  ...stores,
  ...support,
  ...targets,
  ...toasts,
  ...tour,
};
