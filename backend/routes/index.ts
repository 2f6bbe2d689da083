import type { RouteModule } from '../context';
import { activityRoutes } from './activities';
import { cartRoutes } from './cart';
import { catalogueRoutes } from './catalogue';
import { configurationRoutes } from './configuration';
import { contentRoutes } from './content';
import { deliveryRoutes } from './delivery';
import { demoRoutes } from './demo';
import { gameRoutes } from './games';
import { identityRoutes } from './identity';
import { loyaltyRoutes } from './loyalty';
import { notificationRoutes } from './notifications';
import { orderRoutes } from './orders';
import { paymentRoutes } from './payments';
import { perfectStoreRoutes } from './perfect-store';
import { profileRoutes } from './profile';
import { promotionRoutes } from './promotions';
import { registrationRoutes } from './registration';
import { shelfPhotoRoutes } from './shelf-photos';
import { signInRoutes } from './sign-in';
import { smartOrderRoutes } from './smart-orders';
import { supportRoutes } from './support';
import { writeBackRoutes } from './write-back';

/**
 * Injected failures come first, because they must intercept all other routes. Orders are next,
 * because their deliveries change the responses of the others.
 */
export const routeModules: RouteModule[] = [
  demoRoutes,
  orderRoutes,
  deliveryRoutes,
  cartRoutes,
  catalogueRoutes,
  promotionRoutes,
  loyaltyRoutes,
  identityRoutes,
  configurationRoutes,
  signInRoutes,
  registrationRoutes,
  profileRoutes,
  contentRoutes,
  notificationRoutes,
  supportRoutes,
  activityRoutes,
  gameRoutes,
  perfectStoreRoutes,
  shelfPhotoRoutes,
  paymentRoutes,
  smartOrderRoutes,
  writeBackRoutes,
];
