import { routeState } from '../state';
import { goods } from './goods';

/** The number of products, and of past orders for each store. */
export const getSize = routeState(() => ({ products: goods.length, orders: 30 }));
