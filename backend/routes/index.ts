import type { RouteModule } from '../context';
import { accountRoutes } from './account';
import { configurationRoutes } from './configuration';
import { demoRoutes } from './demo';
import { identityRoutes } from './identity';

/** The faults that a test asks for come first: they stand in the way of all others. */
export const routeModules: RouteModule[] = [
  demoRoutes,
  identityRoutes,
  configurationRoutes,
  accountRoutes,
];
