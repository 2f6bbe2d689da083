import { routeState } from '../state';
import { rangeProducts } from './range';

/** The number of products, and of past orders for each store. */
export const getSize = routeState(() => ({ products: rangeProducts.length, orders: 30 }));
