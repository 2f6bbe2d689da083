import { routeState } from '../state';
import { rangeProducts } from './range';

/** How many products the demo has, and past orders for each store. `/__demo/size` changes it. */
export const getSize = routeState(() => ({ products: rangeProducts.length, orders: 30 }));
